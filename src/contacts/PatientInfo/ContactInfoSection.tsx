/*
 * Puts a heading above its children. It adds no view around them, so they take part in the
 * parent's layout directly.
 */
import type {ReactNode} from 'react'

import {SensitiveText} from '@/components/SensitiveText'
import {PatientInfoStyle as styles} from './PatientInfoStyle'

interface Props {
  sectionName: string
  children: ReactNode
}

export const ContactInfoSection = ({sectionName, children}: Props) => (
  <>
    <SensitiveText role="heading" style={styles.heading}>
      {sectionName}
    </SensitiveText>
    {children}
  </>
)

/*
 * Draws a form's heading and the description below it, centred in desktop browsers and otherwise
 * at the left. The heading takes its id from the FormTitleId context, from which the PIN boxes
 * take the name of their group, so one provider has to stand above both.
 */
import {type ReactNode, useContext} from 'react'
import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {useArrivingFocus} from '@/components/useArrivingFocus'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {DravonelBlack, GraphiteGrey} from '@/core/theme/colors'
import {NoOutlineInWeb, SideMargin} from '@/core/theme/sizes'
import {BodyText, StepTitle} from '@/core/theme/text'
import {FormTitleId} from './form-title'

const isDesktop = isWeb && !isMobileWeb

export const TitleStyle = StyleSheet.create({
  title: {
    marginHorizontal: SideMargin,
    marginTop: isDesktop ? 72 : 28,
    ...StepTitle,
    color: DravonelBlack,
    textAlign: isDesktop ? 'center' : 'left',
    ...NoOutlineInWeb,
  },
})

/**
 * Break points are put into plain strings only; other children, such as nested elements, are drawn
 * as they come. In "ann@example" an invisible space of no width follows the "@", and the line may
 * break there.
 */
export function Title({children}: {children: ReactNode}) {
  return (
    <SensitiveText
      {...useArrivingFocus()}
      id={useContext(FormTitleId)}
      role="heading"
      style={TitleStyle.title}
    >
      {typeof children === 'string' ? breakAddresses(children) : children}
    </SensitiveText>
  )
}

/** An e-mail address that is longer than the line goes on after its "@", not in the middle of a word. */
const breakAddresses = (text: string) => text.replaceAll('@', '@\u200b')

interface DescriptionProps {
  /**
   * Centres the text on phones too. Leaving it out, or false, does not undo the centring in
   * desktop browsers.
   */
  centered?: boolean
  children: ReactNode
}

export const Description = ({centered, children}: DescriptionProps) => (
  <SensitiveText style={[styles.text, (centered || isDesktop) && styles.centered]}>
    {children}
  </SensitiveText>
)

const styles = StyleSheet.create({
  text: {
    marginHorizontal: SideMargin,
    marginTop: 8,
    ...BodyText,
    color: GraphiteGrey,
    textAlign: 'left',
  },
  centered: {textAlign: 'center'},
})

/*
 * Writes the representatives of a patient on one line, or says that there are none. The user's own
 * id from the store splits the list in two: the own name goes first in a theme colour, and the
 * others follow in their given order.
 */
import {useSelector} from 'react-redux'

import {SensitiveText} from '@/components/SensitiveText'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import type {Translate} from '@/core/translate'
import {selectUserUuid} from '@/state/login-state'
import type {AssignedRepresentative} from '@/state/records/contact'
import {ContactItemStyle as styles} from './ContactItemStyle'

interface Props {
  translate: Translate
  assignedReps?: AssignedRepresentative[]
}

/**
 * Spreading splits the last name by whole characters, so a surrogate pair isn't cut in half.
 * Without a last name the initial is undefined and gets filtered out: "Anna Berg" gives "Anna B",
 * and "Bo" stays "Bo".
 */
const getRepresentativeLabel = ({firstName, lastName}: AssignedRepresentative) =>
  [firstName, [...(lastName ?? '')][0]].filter(Boolean).join(' ')

/** Who looks after a patient, the signed-in representative first. */
export function RepresentativesSummary({translate, assignedReps = []}: Props) {
  const {PrimaryColorAlternate} = useTheme()
  const myId = useSelector(selectUserUuid)
  if (assignedReps.length === 0) {
    return (
      <SensitiveText numberOfLines={1} style={styles.unassigned}>
        {translate('CONTACT_LIST_UNASSIGNED')}
      </SensitiveText>
    )
  }

  const me = assignedReps.find(({id}) => id === myId)
  // If the user isn't among them, me is undefined and everybody stays.
  const others = assignedReps.filter(representative => representative !== me)
  const othersLabel = others.map(getRepresentativeLabel).join(', ')
  return (
    <SensitiveText numberOfLines={1} style={styles.assignedReps}>
      {me && (
        <SensitiveText style={{color: readableOnWhite(PrimaryColorAlternate)}}>
          {getRepresentativeLabel(me)}
          {othersLabel && ', '}
        </SensitiveText>
      )}
      {othersLabel}
    </SensitiveText>
  )
}

import {memo, use, useEffect, useRef} from 'react'
import {View} from 'react-native'

import {CheckBoxIcon} from '@/components/controls/CheckBoxIcon'
import {JustMoved} from '@/components/useJustMoved'
import type {Contact} from '@/state/records/contact'
import {type ContactDisplayOptions, ContactItem} from './ContactItem'
import {ContactItemStyle as styles} from './ContactItemStyle'

interface Props extends ContactDisplayOptions {
  contact: Contact
  selected: boolean
  /** Only looks so: the screen answers the press by telling its limit. */
  disabled?: boolean
  handleSelect: (contact: Contact) => void
  handleUnselect: (contact: Contact) => void
}

interface RowProps extends ContactDisplayOptions {
  contact: Contact
  selected: boolean
  disabled: boolean
  onPress: () => void
}

/** A phone book is long: a row is drawn again only when its checkbox changes. */
const Row = memo(
  ({selected, disabled, onPress, ...props}: RowProps) => (
    <ContactItem {...props} checked={selected} handlePress={onPress}>
      <View style={styles.checkBox}>
        <CheckBoxIcon checked={selected} disabled={disabled} />
      </View>
    </ContactItem>
  ),
  (before, after) => before.selected === after.selected && before.disabled === after.disabled,
)

/** A person in a picker. */
export function SelectableContactItem(props: Props) {
  // A row that isn't drawn again must still call the newest handlers, which know the whole selection.
  const latest = useRef(props)
  useEffect(() => {
    latest.current = props
  })
  const hasJustMoved = use(JustMoved)
  const onPress = () => {
    const {contact, selected, handleSelect, handleUnselect} = latest.current
    if (hasJustMoved(contact.id)) return
    const toggle = selected ? handleUnselect : handleSelect
    toggle(contact)
  }

  const {handleSelect, handleUnselect, disabled = false, ...row} = props
  return <Row {...row} disabled={disabled} onPress={onPress} />
}

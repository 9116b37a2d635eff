/*
 * Draws one contact in the look that fits its state and ties a press to the matching action.
 * sortOf picks a pair of component and action from one table, so the look and what it opens can't
 * drift apart. The component hands the contact back through handlePress, and the action gets it
 * together with the navigation and the store.
 */
import {useNavigation} from '@react-navigation/native'
import {type ComponentType, memo, use} from 'react'
import {useStore} from 'react-redux'

import {JustMoved} from '@/components/useJustMoved'
import type {Navigation} from '@/navigation/types'
import type {Contact} from '@/state/records/contact'
import type {AppStore} from '@/state/store/store-access'
import {ContactItemRequester} from './ContactItemRequester'
import {hasRowChanged} from './has-row-changed'
import {openChat, openRequest, openWaysToConnect} from './open-contact'
import {ContactItemNotInvited, ContactItemPending, ContactItemSignedIn} from './patient-rows'

export interface RowProps {
  contact: Contact
  handlePress: (contact: Contact) => void
}

interface Sort {
  Row: ComponentType<RowProps>
  open: (contact: Contact, navigation: Navigation, store: AppStore) => void
}

const sorts = {
  requester: {Row: ContactItemRequester, open: openRequest},
  notInvited: {Row: ContactItemNotInvited, open: openWaysToConnect},
  pending: {Row: ContactItemPending, open: openChat},
  signedIn: {Row: ContactItemSignedIn, open: openChat},
} satisfies Record<string, Sort>

/**
 * The order decides: a requester is recognised by type before the flags are read, and signedIn
 * outweighs invited. With signedIn false, invited true gives pending and invited false gives
 * notInvited.
 */
const sortOf = ({type, signedIn, invited}: Contact): Sort => {
  if (type === 'requester') return sorts.requester
  if (signedIn) return sorts.signedIn
  return invited ? sorts.pending : sorts.notInvited
}

/** Somebody on one of the lists, and what a press on them opens. */
export const ContactRow = memo(
  ({contact}: {contact: Contact}) => {
    const navigation = useNavigation<Navigation>()
    const store = useStore() as AppStore
    const hasJustMoved = use(JustMoved)
    const {Row, open} = sortOf(contact)
    // Whether the row has just moved is asked at the press, not at the drawing, since a row may
    // stay undrawn long after its move.
    const onPress = (drawn: Contact) => {
      if (!hasJustMoved(drawn.id)) open(drawn, navigation, store)
    }
    return <Row contact={contact} handlePress={onPress} />
  },
  (drawn, next) => !hasRowChanged(drawn.contact, next.contact),
)

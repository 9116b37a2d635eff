/*
 * Keeps the recipients in a contact map that can be changed one by one or replaced at once. Adding
 * and removing go through the shared contact-map helpers.
 */
import {addContactToMap, removeContactFromMap} from './contact-map'
import type {Contact, ContactMap} from './records/contact'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/**
 * This same Map comes back with each BROADCAST_INITIALIZE, so it must not be changed in place: a
 * recipient added to it would turn up in the next message.
 */
const initial = {recipientsMap: new Map() as ContactMap}

/** Who gets the message to many patients that is being written. */
export const broadcastReducer = createReducer(initial, {
  BROADCAST_INITIALIZE: () => initial,
  BROADCAST_ADD_RECIPIENT: (state, {contact}: {contact: Contact}) => ({
    ...state,
    recipientsMap: addContactToMap(contact, state.recipientsMap),
  }),
  BROADCAST_REMOVE_RECIPIENT: (state, {contact}: {contact: Contact}) => ({
    ...state,
    recipientsMap: removeContactFromMap(contact, state.recipientsMap),
  }),
  // Stores the given map itself and not a copy, so the caller shouldn't change it afterwards.
  BROADCAST_SET_RECIPIENTS: (state, {recipientsMap}: {recipientsMap: ContactMap}) => ({
    ...state,
    recipientsMap,
  }),
})

export const broadcastInitialize = () => ({type: 'BROADCAST_INITIALIZE'})
export const broadcastAddRecipient = (contact: Contact) => ({
  type: 'BROADCAST_ADD_RECIPIENT',
  payload: {contact},
})
export const broadcastRemoveRecipient = (contact: Contact) => ({
  type: 'BROADCAST_REMOVE_RECIPIENT',
  payload: {contact},
})
export const broadcastSetRecipientsMap = (recipientsMap: ContactMap) => ({
  type: 'BROADCAST_SET_RECIPIENTS',
  payload: {recipientsMap},
})

export const selectBroadcast = (state: RootState) => state.broadcast

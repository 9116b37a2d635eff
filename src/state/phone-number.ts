import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

const initial: {value?: string} = {}

/** The number that a professional without an account typed to log in, for the sign-up that follows. */
export const phoneNumberReducer = createReducer(initial, {
  PHONE_NUMBER: (_, {value}: {value?: string}) => ({value}),
})

export const updatePhoneNumberValue = (value?: string) => ({
  type: 'PHONE_NUMBER',
  payload: {value},
})

export const selectPhoneNumberValue = (state: RootState) => state.phoneNumber.value

/*
 * Pairs a token with its expiration, an invalid Date when missing.
 */
import {dateTime, model, text, type ValueOf} from '../codec'

export const Token = model({token: text, expiration: dateTime})
export type Token = ValueOf<typeof Token>

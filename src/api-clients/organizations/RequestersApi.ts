/*
 * Declares the calls by which a workspace lists those who ask to become its patients, reads what
 * one of them answered, and accepts or rejects them.
 */
import {flag, listOf, model, numberOrZero, plain, text, textOrEmpty, type ValueOf} from '../codec'
import {createApi, inBody, operation} from '../operation'

/** Somebody who asks to become a patient of the workspace. */
export interface RequesterRecord {
  id: string
  firstName?: string
  lastName?: string
  phoneNumber?: string
  nin?: string
  createdAt: string
}

/**
 * A form is a list of these, each with its question beside the answer, so it can be shown without
 * another call.
 */
const ContactRequestAnswer = model({
  questionNumber: numberOrZero,
  question: textOrEmpty,
  answer: textOrEmpty,
})
/** What they have answered. */
const ContactRequest = model({
  id: textOrEmpty,
  phoneNumber: textOrEmpty,
  firstName: textOrEmpty,
  lastName: textOrEmpty,
  nin: textOrEmpty,
  introduction: textOrEmpty,
  numberOfQuestions: numberOrZero,
  epilogue: textOrEmpty,
  form: listOf(ContactRequestAnswer),
})
export type ContactRequest = ValueOf<typeof ContactRequest>

const RequesterDecision = model({requesterId: text, organizationId: text, accept: flag})
export type RequesterDecision = ValueOf<typeof RequesterDecision>
/**
 * Shared by accepting and rejecting, which post to the same path. The accept flag alone tells the
 * server which is meant, so the caller must set it to match the method: true for acceptRequest,
 * false for rejectRequest.
 */
const decision = {decision: inBody(RequesterDecision)}

export class RequestersApi extends createApi({
  getRequesters: operation(
    'GET /{organizationId}/requesters',
    {},
    listOf(plain<RequesterRecord>()),
  ),
  getRequest: operation('GET /{organizationId}/requesters/{requesterId}', {}, ContactRequest),
  acceptRequest: operation('POST /requesters', decision),
  rejectRequest: {...operation('POST /requesters', decision), isRemoval: true},
}) {}

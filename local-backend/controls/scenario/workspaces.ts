/*
 * Describes a workspace that a test may ask for and adds it to the world as an organization,
 * created at the backend's current time.
 */
import type {Backend} from '../../backend'
import {type Accepted, flag, listOf, object, type Shape, text} from '../../shape'
import {addOrganization} from '../../world'

export const workspace = object(
  {name: text},
  {
    countryCode: text,
    languageCode: text,
    timeZone: text,
    disabledFeatures: listOf(text),
    /** True for a clinic whose public page has never been edited. */
    initialEditionPending: flag,
    themes: listOf({type: 'object'} as Shape<Record<string, string>>),
  },
)

/**
 * Only country and language get defaults here; the other details are handed to addOrganization as
 * they came.
 */
export const createWorkspace = (
  {world, clock}: Backend,
  {countryCode = 'SE', languageCode = 'en', ...details}: Accepted<typeof workspace>,
) => addOrganization(world, {...details, countryCode, languageCode, createdAt: clock.now()})

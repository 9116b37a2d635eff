/*
 * Checks a clinic page and sends it to the backend one part at a time: services, then profile
 * picture, then banner. A refusal becomes a `SaveFailure`, whose codes tell which part is
 * concerned, while a violated organization invariant is passed on as it is. `savePage` doesn't
 * check the page for itself, so `validate` has to run before it. Each part is reported through
 * `onSaved` after its request has succeeded, so the caller knows what is stored even when a later
 * part throws.
 */
import {errorCodeOf} from '@/api-clients/refusal'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {
  updateBannerImage,
  updateDigitalClinic,
  updateProfileImage,
} from '@/backend/workspace/organizations'
import {createLocalFile} from '@/components/media-upload/pick-media'
import type {Page} from './page-draft'

/**
 * Numbered from 0, so the first code is falsy: look codes up with `has` or `includes`, not by
 * truthiness.
 */
export enum ErrorCode {
  MANDATORY_PROFILE_IMAGE_MISSING,
  MANDATORY_SERVICES_MISSING,
  UPDATE_CLINIC_PAGE_ERROR,
  UPDATE_PROFILE_IMAGE_ERROR,
  UPDATE_BANNER_IMAGE_ERROR,
  UPDATE_PROFILE_IMAGE_SIZE_EXCEEDED,
  UPDATE_BANNER_IMAGE_SIZE_EXCEEDED,
}

export const profileImageErrors = [
  ErrorCode.MANDATORY_PROFILE_IMAGE_MISSING,
  ErrorCode.UPDATE_PROFILE_IMAGE_ERROR,
  ErrorCode.UPDATE_PROFILE_IMAGE_SIZE_EXCEEDED,
]
export const bannerImageErrors = [
  ErrorCode.UPDATE_BANNER_IMAGE_ERROR,
  ErrorCode.UPDATE_BANNER_IMAGE_SIZE_EXCEEDED,
]

/** Tells what the editor has to mark. */
export class SaveFailure extends Error {
  constructor(readonly codes: ErrorCode[]) {
    super(`The clinic page can't be saved: ${codes.map(code => ErrorCode[code])}`)
  }
}

export const validate = ({services, profileImageUrl}: Page) => {
  const missing: ErrorCode[] = []
  if (!services.length) missing.push(ErrorCode.MANDATORY_SERVICES_MISSING)
  if (!profileImageUrl) missing.push(ErrorCode.MANDATORY_PROFILE_IMAGE_MISSING)
  // Thrown only after both checks, so that a page lacking both parts is refused with both codes at
  // once.
  if (missing.length) throw new SaveFailure(missing)
}

const orFail = async (save: () => Promise<unknown>, code: ErrorCode, tooLarge = code) => {
  try {
    await withOrganizationInvariant(save())
  } catch (error) {
    // Left unwrapped, because `useEdit` recognises this error and ends without marking a field.
    if (isViolatedInvariantError(error)) throw error
    const isTooLarge = errorCodeOf(error) === 'IMAGE_MAXIMUM_SIZE_EXCEEDED'
    throw new SaveFailure([isTooLarge ? tooLarge : code])
  }
}

interface Saving {
  organizationId: string
  userId?: string
  page: Page
  /** The page as the server has it: pictures that are there already aren't sent. */
  stored: Page
  onSaved: (part: Partial<Page>) => void
}

/** Saves one part of a valid page after the other, up to the first that fails. */
export const savePage = async ({organizationId, userId, page, stored, onSaved}: Saving) => {
  const {services, profileImageUrl, bannerImageUrl} = page
  if (!userId) throw new SaveFailure([ErrorCode.UPDATE_CLINIC_PAGE_ERROR])

  await orFail(
    () => updateDigitalClinic({organizationId, dvUuid: userId, services}),
    ErrorCode.UPDATE_CLINIC_PAGE_ERROR,
  )
  onSaved({services})

  if (profileImageUrl !== stored.profileImageUrl) {
    await orFail(
      async () => {
        // Reading the picture happens inside `orFail`, so a file that can't be read also ends in a
        // profile image code.
        const file = await createLocalFile(profileImageUrl)
        await updateProfileImage({organizationId, dvUuid: userId, file})
      },
      ErrorCode.UPDATE_PROFILE_IMAGE_ERROR,
      ErrorCode.UPDATE_PROFILE_IMAGE_SIZE_EXCEEDED,
    )
    onSaved({profileImageUrl})
  }

  // An empty banner address sends nothing, whatever is stored.
  if (bannerImageUrl && bannerImageUrl !== stored.bannerImageUrl) {
    await orFail(
      async () => updateBannerImage({organizationId, file: await createLocalFile(bannerImageUrl)}),
      ErrorCode.UPDATE_BANNER_IMAGE_ERROR,
      ErrorCode.UPDATE_BANNER_IMAGE_SIZE_EXCEEDED,
    )
    onSaved({bannerImageUrl})
  }
}

/*
 * Saves a clinic page against a test backend that can be told to fail one request, and checks how
 * far the saving got. `start` signs a person in and hands back the save, a record of the parts
 * reported through `onSaved`, and a way to read what the backend holds. Each row of the table lets
 * one path fail, then compares both the record and the backend with the parts that come before it.
 * Validation is tested on its own, without a request.
 */
import {addFault, forgetEverybody, makeScenario, signIn} from '@/backend/test-backend'
import {getOrganization} from '@/backend/workspace/organizations'
import {toAddress} from '@/components/media-upload/pick-media'
import {emptyPage, type Page} from './page-draft'
import {ErrorCode, savePage, validate} from './save-page'

// jsdom has none.
URL.createObjectURL = () => 'blob:photo'
const photo = toAddress(new File(['pixels'], 'photo.png', {type: 'image/png'}))
const page: Page = {services: ['Yoga'], profileImageUrl: photo, bannerImageUrl: photo}
const tooLarge = {status: 413, body: {errorCode: 'IMAGE_MAXIMUM_SIZE_EXCEEDED'}}
const broken = {status: 500}

const start = async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const saved: Partial<Page> = {}
  // Both pictures differ from the empty stored page, so a request is due for each of them unless
  // an earlier one fails.
  const save = () =>
    savePage({
      organizationId: harbour.uuid,
      userId: ann.id,
      page,
      stored: emptyPage,
      onSaved: part => Object.assign(saved, part),
    })
  return {ann, save, saved, getStored: () => getOrganization(harbour.uuid)}
}

beforeEach(forgetEverybody)

test.each([
  ['digital-clinic', broken, ErrorCode.UPDATE_CLINIC_PAGE_ERROR, []],
  ['profile-image', broken, ErrorCode.UPDATE_PROFILE_IMAGE_ERROR, ['services']],
  ['profile-image', tooLarge, ErrorCode.UPDATE_PROFILE_IMAGE_SIZE_EXCEEDED, ['services']],
  [
    'banner-image',
    tooLarge,
    ErrorCode.UPDATE_BANNER_IMAGE_SIZE_EXCEEDED,
    ['services', 'profileImageUrl'],
  ],
])('when "%s" answers %j, what came before it is saved', async (path, fault, code, parts) => {
  const {ann, save, saved, getStored} = await start()
  await addFault({path, person: ann.id, ...fault})
  await expect(save()).rejects.toMatchObject({codes: [code]})
  // Keys come in the order they were added, so this checks the order of saving as well as the
  // parts.
  expect(Object.keys(saved)).toEqual(parts)
  const {services, logo, bannerImageUrl} = await getStored()
  expect([services?.length, Boolean(logo), Boolean(bannerImageUrl)]).toEqual([
    parts.includes('services') ? 1 : 0,
    parts.includes('profileImageUrl'),
    false,
  ])
})

test('a page needs services and a profile picture', () => {
  expect(() => validate(emptyPage)).toThrow(
    expect.objectContaining({
      codes: [ErrorCode.MANDATORY_SERVICES_MISSING, ErrorCode.MANDATORY_PROFILE_IMAGE_MISSING],
    }),
  )
  // The banner is optional: a page with an empty one passes.
  expect(() => validate({...page, bannerImageUrl: ''})).not.toThrow()
})

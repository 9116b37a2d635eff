/*
 * Follows one draft through two openings of the editor while the same clinic is changed from
 * elsewhere. `saveElsewhere` writes straight to the backend, past the store, so the hook learns of
 * it only through a fetch. The steps build on each other: every expectation depends on what was
 * stored and drafted before it.
 */
import {act, renderHook, waitFor} from '@testing-library/react'

import {forgetEverybody, inStore, makeScenario, signIn, store} from '@/backend/test-backend'
import {fetchAndUpdateOrganization, updateDigitalClinic} from '@/backend/workspace/organizations'
import {
  editClinicSetBannerImageUrl,
  editClinicSetServices,
  selectEditClinic,
} from '@/state/edit-clinic'
import {usePageDraft} from './usePageDraft'

const open = () => renderHook(usePageDraft, {wrapper: inStore})

test('the draft keeps what was changed, and shows for the rest what colleagues have saved', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const organizationId = harbour.uuid
  const saveElsewhere = (...services: string[]) =>
    updateDigitalClinic({organizationId, dvUuid: ann.id, services})
  await saveElsewhere('Yoga')

  const first = open()
  await waitFor(() => expect(first.result.current.draft.services).toEqual(['Yoga']))
  act(() => {
    store.dispatch(editClinicSetBannerImageUrl('https://photos.example/7.jpg'))
  })
  // The first visit ends with only the banner changed, so the second should show new services
  // beside the old choice of banner.
  first.unmount()

  await saveElsewhere('Yoga', 'Massage')
  const second = open()
  await waitFor(() => expect(second.result.current.draft.services).toEqual(['Yoga', 'Massage']))
  expect(second.result.current.draft.bannerImageUrl).toBe('https://photos.example/7.jpg')

  // Both have changed the list: the person's own stays until it is saved.
  act(() => {
    store.dispatch(editClinicSetServices(['Pilates']))
  })
  await saveElsewhere('Yoga')
  // The fetch brings in `['Yoga']` where `['Yoga', 'Massage']` was stored; the draft matches
  // neither and is kept.
  await act(() => fetchAndUpdateOrganization(store.dispatch, organizationId))
  expect(second.result.current.draft.services).toEqual(['Pilates'])

  await saveElsewhere('Pilates', 'Massage')
  // The draft equals what is reported as saved, so it no longer counts as a change and follows the
  // backend's list.
  await act(() => second.result.current.takeStored({services: ['Pilates']}))
  expect(second.result.current.draft.services).toEqual(['Pilates', 'Massage'])

  // Somebody who leaves while it is being saved has no draft left.
  act(() => {
    store.dispatch(editClinicSetServices(['Yoga']))
  })
  second.unmount()
  await saveElsewhere('Yoga')
  // The last result can still be called after unmounting, just as a save that is under way would
  // do.
  await second.result.current.takeStored({services: ['Yoga']})
  expect(selectEditClinic(store.getState()).services).toEqual([])
})

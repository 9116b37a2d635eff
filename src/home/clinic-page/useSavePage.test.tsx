/*
 * Checks that a save stays with the clinic it was started for when the store moves on to another
 * one. The answer to the first fetch is held back, the workspace is switched in the meantime, and
 * only then may the save go on. Afterwards Harbour must have its new services and picture, and the
 * draft must show Forest's services alone.
 */
import {act, renderHook, waitFor} from '@testing-library/react'

import {
  forgetEverybody,
  holdAnswers,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {getOrganization, updateDigitalClinic} from '@/backend/workspace/organizations'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {toAddress} from '@/components/media-upload/pick-media'
import {noOps} from '@/core/async/do-nothing'
import {selectEditClinic} from '@/state/edit-clinic'
import {usePageDraft} from './usePageDraft'
import {useSavePage} from './useSavePage'

// jsdom has none.
URL.createObjectURL = () => 'blob:photo'
const photo = toAddress(new File(['pixels'], 'photo.png', {type: 'image/png'}))

test('whoever opens another clinic while the page is saved mixes up neither page', async () => {
  await forgetEverybody()
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  await signIn(ann, harbour)
  const offer = (organizationId: string, ...services: string[]) =>
    updateDigitalClinic({organizationId, dvUuid: ann.id, services})
  await offer(harbour.uuid, 'Yoga')
  await offer(forest.uuid, 'Surgery')

  const {result} = renderHook(
    () => {
      const draft = usePageDraft()
      return {...draft, save: useSavePage(draft)}
    },
    {wrapper: inStore},
  )
  await waitFor(() => expect(result.current.draft.services).toEqual(['Yoga']))

  // The pattern is anchored at both ends, so it matches the organization's own path and not longer
  // ones below it.
  const answer = await holdAnswers({path: `^/organizations/${harbour.uuid}$`, person: ann.id})
  const page = {services: ['Yoga', 'Massage'], profileImageUrl: photo, bannerImageUrl: ''}
  const navigation = {navigate: noOps}
  const roleType = 'ORGANIZATION_REPRESENTATIVE'
  await act(async () => {
    // Not awaited yet: the save is waiting for the held answer, so awaiting it here would never
    // reach the call that releases it.
    const saving = result.current.save(page, harbour.uuid)
    await switchOrg({dispatch: store.dispatch, navigation, roleType})(forest)
    await answer()
    await saving
  })

  const {services, logo} = await getOrganization(harbour.uuid)
  expect([services, Boolean(logo)]).toEqual([['Yoga', 'Massage'], true])
  // Had the save put its merged list into the store, Harbour's services would stand here.
  expect(selectEditClinic(store.getState()).services).toEqual(['Surgery'])
})

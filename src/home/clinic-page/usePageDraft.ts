import {useCallback, useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {isLocalUri} from '@/components/media-upload/file-facts'
import {ignoreError} from '@/core/async/do-nothing'
import {useIsMounted} from '@/core/async/useIsMounted'
import {deleteLocalFile} from '@/core/device/delete-local-file'
import {
  editClinicSetBannerImageUrl,
  editClinicSetProfileImageUrl,
  editClinicSetServices,
  selectEditClinic,
} from '@/state/edit-clinic'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {emptyPage, followPage, type Page, toPage} from './page-draft'

/**
 * The page as it is being edited. It lives in the store, where the screens for the pictures change it too, and what
 * somebody has changed is there again when they come back. The rest always shows what colleagues have made of it.
 */
export const usePageDraft = () => {
  const dispatch = useDispatch<Dispatch>()
  const draft = useSelector(selectEditClinic)
  const organization = useSelector(selectOrganization)
  const organizationId = useSelector(selectOrganizationUuid)

  const follow = useCallback(
    (before: Partial<Page>, now: Page) => {
      const next = followPage(selectEditClinic(currentState()), before, now)
      dispatch(editClinicSetServices(next.services))
      dispatch(editClinicSetProfileImageUrl(next.profileImageUrl))
      dispatch(editClinicSetBannerImageUrl(next.bannerImageUrl))
    },
    [dispatch],
  )

  useEffect(() => {
    const stored = toPage(organization)
    follow(emptyPage, stored)
    return () => follow(stored, emptyPage)
  }, [follow, organization])

  const isMounted = useIsMounted()

  useEffect(() => {
    if (organizationId) fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
  }, [dispatch, organizationId])

  /** Brings parts up to date that are saved. Without a connection they stay as they are, as do another workspace's. */
  const takeStored = async (saved: Partial<Page>) => {
    if (!organizationId || !Object.keys(saved).length) return
    const isUpToDate = await fetchAndUpdateOrganization(dispatch, organizationId).then(
      () => true,
      () => false,
    )
    const now = selectOrganization(currentState())
    if (!isUpToDate || now.id !== organizationId) return
    // Whoever has left meanwhile finds no draft of what is saved.
    follow(saved, isMounted.current ? toPage(now) : emptyPage)
    for (const address of [saved.profileImageUrl, saved.bannerImageUrl]) {
      if (address && isLocalUri(address)) await deleteLocalFile(address)
    }
  }

  /** Lets go of the pictures that were chosen on this device. */
  const discardLocalFiles = () => {
    const local: Partial<Page> = {}
    if (isLocalUri(draft.profileImageUrl)) local.profileImageUrl = draft.profileImageUrl
    if (isLocalUri(draft.bannerImageUrl)) local.bannerImageUrl = draft.bannerImageUrl
    follow(local, toPage(organization))
    for (const address of Object.values(local)) deleteLocalFile(String(address))
  }

  return {draft, organization, organizationId, takeStored, discardLocalFiles}
}

import {useDispatch, useSelector} from 'react-redux'

import {editClinicSetServices} from '@/state/edit-clinic'
import {selectUserUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {currentState} from '@/state/store/store-access'
import {mergePage, type Page, toPage} from './page-draft'
import {savePage, validate} from './save-page'
import type {usePageDraft} from './usePageDraft'

type PageDraft = Pick<ReturnType<typeof usePageDraft>, 'organization' | 'takeStored'>

/** Saves a page together with what colleagues have made of it since it was opened. */
export const useSavePage = ({organization, takeStored}: PageDraft) => {
  const dispatch = useDispatch()
  const userId = useSelector(selectUserUuid)

  return async (page: Page, organizationId: string) => {
    validate(page)
    const before = toPage(organization)
    await takeStored(before)
    const now = selectOrganization(currentState())
    // By now the store may hold another workspace, whose page must not get into this one.
    const isOpen = now.id === organizationId
    const stored = isOpen ? toPage(now) : before
    const merged = mergePage(page, before, stored)
    if (isOpen) dispatch(editClinicSetServices(merged.services))
    const saved: Partial<Page> = {}
    try {
      await savePage({
        organizationId,
        userId,
        page: merged,
        stored,
        onSaved: part => Object.assign(saved, part),
      })
    } finally {
      await takeStored(saved)
    }
  }
}

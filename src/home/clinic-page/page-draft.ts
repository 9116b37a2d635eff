import {applyChanges, changesBetween} from '@/backend/guards/list-changes'
import {isSame} from '@/core/is-same'
import type {OrganizationDetails} from '@/state/organization'

/** The parts of the clinic's page that its editor changes. */
export interface Page {
  services: string[]
  profileImageUrl: string
  bannerImageUrl: string
}

export const emptyPage: Page = {services: [], profileImageUrl: '', bannerImageUrl: ''}

export const toPage = ({
  services = [],
  logo: profileImageUrl = '',
  bannerImageUrl = '',
}: Partial<OrganizationDetails>): Page => ({services, profileImageUrl, bannerImageUrl})

/** Moves the parts of a draft that are still as they were before. What was changed since stays. */
export const followPage = (draft: Page, before: Partial<Page>, now: Page): Page => {
  const follow = <Part extends keyof Page>(part: Part) =>
    isSame(draft[part], before[part]) ? now[part] : draft[part]
  return {
    services: follow('services'),
    profileImageUrl: follow('profileImageUrl'),
    bannerImageUrl: follow('bannerImageUrl'),
  }
}

/** The draft as it is saved: with the services that colleagues have added or taken away since it was begun. */
export const mergePage = (draft: Page, before: Page, now: Page): Page => ({
  ...followPage(draft, before, now),
  services: applyChanges(now.services, changesBetween(before.services, draft.services)),
})

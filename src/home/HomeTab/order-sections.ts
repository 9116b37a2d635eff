import type {HomeTabConfig} from '@/state/records/content'

type SectionName = keyof HomeTabConfig

const names: SectionName[] = ['getStarted', 'testimonials', 'discover', 'quickLinks']

/** What the tab shows, in the layout's order. Once the first steps are done, the quick links take their place. */
export const orderSections = (layout: HomeTabConfig, isGettingStartedComplete: boolean) =>
  names
    .filter(name => layout[name]?.enabled)
    .filter(name => name !== 'getStarted' || !isGettingStartedComplete)
    .map(name => ({
      name,
      title: layout[name]?.title ?? '',
      order:
        name === 'quickLinks' && isGettingStartedComplete ? -1 : (layout[name]?.sortOrder ?? 0),
    }))
    .sort((one, other) => one.order - other.order)

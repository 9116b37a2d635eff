import type {Organization} from './records'

/** A date and time as the workspace's patients read it. */
export const formatStart = ({languageCode, timeZone}: Organization, start: Date) =>
  start.toLocaleString(languageCode, {dateStyle: 'full', timeStyle: 'short', timeZone})

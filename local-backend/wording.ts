import type {Organization} from './records'

/** A date and time where the workspace is. */
export const formatStart = ({timeZone}: Organization, start: Date) =>
  start.toLocaleString('en-GB', {dateStyle: 'full', timeStyle: 'short', timeZone})

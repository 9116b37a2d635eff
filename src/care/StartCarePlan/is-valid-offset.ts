import type {SchedulingTemplate} from '@/api-clients/scheduling'

/** Whether the typed number of days lies within the plan. */
export const isValidOffset = (
  days: string,
  {
    maxOffset = 0,
    maxNegativeOffset = 0,
  }: Pick<SchedulingTemplate, 'maxOffset' | 'maxNegativeOffset'>,
) => /^-?\d+$/.test(days) && Number(days) >= maxNegativeOffset && Number(days) <= maxOffset

import type {DayOfWeek} from './day-of-week'

/** The parts of a recurrence rule by name, as they are written: {FREQ: 'HOURLY', BYDAY: 'MO,TU'}. */
export type RecurrenceRule = Record<string, string>

interface OpenHours {
  pickedDays: DayOfWeek[]
  /** Both ends can be booked. The last hour may be 24, which the standard of these rules doesn't know. */
  startHour: number
  endHour: number
}

const dayCodes = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU']

/** What a rule may say beside days and hours, and keeps when those change. */
const keptParts = [
  'BYMONTH',
  'BYWEEKNO',
  'BYYEARDAY',
  'BYMONTHDAY',
  'BYMINUTE',
  'BYSECOND',
  'BYSETPOS',
]

export const readRRuleString = (text: string): RecurrenceRule =>
  Object.fromEntries(
    text.split(';').map(part => {
      const [name, value] = part.split('=')
      if (!name || !value) throw new Error(`Unreadable part of a recurrence rule: "${part}"`)
      return [name, value]
    }),
  )

export const createRRuleString = (rule: RecurrenceRule) =>
  Object.entries(rule)
    .map(part => part.join('='))
    .join(';')

const readHours = ({BYHOUR}: RecurrenceRule) => {
  if (!BYHOUR) throw new Error('The recurrence rule has no hours')
  const hours = BYHOUR.split(',').map(Number)
  return {startHour: Math.min(...hours), endHour: Math.max(...hours)}
}

export const parseRRule = (rule: RecurrenceRule): OpenHours => {
  if (!rule.BYDAY) throw new Error('The recurrence rule has no weekdays')
  return {
    pickedDays: rule.BYDAY.split(',')
      .map(code => dayCodes.indexOf(code))
      .filter(day => day >= 0),
    ...readHours(rule),
  }
}

const writeHours = ({startHour, endHour}: OpenHours, loaded: RecurrenceRule) => {
  const before = loaded.BYHOUR && readHours(loaded)
  // The pickers don't show a lunch break, so a change of the weekdays must not open it to patients.
  if (before && before.startHour === startHour && before.endHour === endHour) return loaded.BYHOUR
  return Array.from({length: endHour - startHour + 1}, (_, index) => startHour + index).join()
}

/** An hourly rule for these days and hours, in place of the loaded one. */
export const createRRule = (open: OpenHours, loaded: RecurrenceRule) => {
  const days = open.pickedDays.map(day => dayCodes[day]).join()
  return {
    FREQ: 'HOURLY',
    INTERVAL: '1',
    ...(days && {BYDAY: days}),
    BYHOUR: writeHours(open, loaded),
    ...Object.fromEntries(Object.entries(loaded).filter(([part]) => keptParts.includes(part))),
  } as RecurrenceRule
}

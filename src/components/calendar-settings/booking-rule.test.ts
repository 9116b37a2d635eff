/*
 * Checks that a stored rule survives being read, edited and written again, and that unusable rules
 * are refused. Each case merges its changes into the parsed hours and compares the whole text, so
 * the order of the parts counts as well.
 */
import {createRRule, createRRuleString, parseRRule, readRRuleString} from './booking-rule'

const officeHours =
  'FREQ=HOURLY;INTERVAL=1;WKST=MO;BYDAY=MO,TU,WE,TH,FR;BYHOUR=9,10,11,12,13,14,15,16,17;BYMINUTE=0;BYSECOND=0'
/**
 * The hours leave a gap between 9 and 13, which a plain first and last hour can't express. COUNT
 * is there to be dropped, BYMONTH to be kept.
 */
const withLunchBreak = 'FREQ=HOURLY;BYDAY=MO;BYHOUR=8,9,13,14;BYMINUTE=0,30;BYMONTH=5;COUNT=3'

test.each([
  [
    'the days and hours of the loaded rule',
    officeHours,
    {},
    'BYDAY=MO,TU,WE,TH,FR;BYHOUR=9,10,11,12,13,14,15,16,17;BYMINUTE=0;BYSECOND=0',
  ],
  [
    'the hour 24',
    officeHours,
    {pickedDays: [0, 6], startHour: 22, endHour: 24},
    'BYDAY=MO,SU;BYHOUR=22,23,24;BYMINUTE=0;BYSECOND=0',
  ],
  [
    'a lunch break when only days change',
    withLunchBreak,
    {pickedDays: [1]},
    'BYDAY=TU;BYHOUR=8,9,13,14;BYMINUTE=0,30;BYMONTH=5',
  ],
  [
    'no lunch break when hours change',
    withLunchBreak,
    {startHour: 12},
    'BYDAY=MO;BYHOUR=12,13,14;BYMINUTE=0,30;BYMONTH=5',
  ],
  ['no day', officeHours, {pickedDays: [], endHour: 10}, 'BYHOUR=9,10;BYMINUTE=0;BYSECOND=0'],
])('a saved rule has %s', (_, stored, changes, expected) => {
  const loaded = readRRuleString(stored)
  const saved = createRRuleString(createRRule({...parseRRule(loaded), ...changes}, loaded))
  expect(saved).toBe(`FREQ=HOURLY;INTERVAL=1;${expected}`)
  // What was saved can be opened again.
  expect(createRRule({...parseRRule(loaded), ...changes}, readRRuleString(saved))).toEqual(
    readRRuleString(saved),
  )
})

// The first two texts already fail in readRRuleString; the others are readable, but parseRRule
// misses the hours or the weekdays.
test.each(['', 'hourly', 'FREQ=HOURLY;BYDAY=MO', 'FREQ=HOURLY;BYHOUR=9'])(
  'the rule "%s" can\'t be shown',
  text => {
    expect(() => parseRRule(readRRuleString(text))).toThrow()
  },
)

/*
 * Tests how contacts are searched, sorted and counted, and how the heading puts the counts into
 * words. The people are small fixtures whose searchable text is built like a record's, in lower
 * case. The last test goes through the hook, which keeps what was typed apart from the keywords
 * made of it.
 */
import {act, renderHook} from '@testing-library/react'

import {
  countSelectedContacts,
  filterContactsByScoreUtil,
  getHeaderText,
  sortContactsByFirstName,
} from './contact-search'
import {useContactsFilter} from './useContactsFilter'

/**
 * The first name is also the id, so two calls with "Bo" make different objects for the same
 * person.
 */
const person = (firstName: string, lastName = '', more = '') => ({
  id: firstName,
  firstName,
  lastName,
  searchableLowerCase: `${firstName} ${lastName} ${more}`.toLowerCase(),
})
const names = (people: {firstName: string}[]) => people.map(({firstName}) => firstName)

// For "an b" Anna leads because she has both; Johan has "an" in his name, Kim only in "dance". The
// hyphen and the missing century don't stop "800101-1234" from finding 198001011234.
test.each([
  ['an b', ['Anna', 'Johan', 'Kim', 'Bo']],
  // A letter counts once, even in the name; a word that comes twice counts twice.
  ['a', ['Johan', 'Kim', 'Anna']],
  ['ek ek', ['Bo']],
  ['070', ['Kim']],
  ['800101-1234', ['Anna']],
  ['nobody', []],
])('"%s" finds the best first', (typed, found) => {
  const people = [
    person('Bo', 'Ek'),
    person('Johan', 'Lind'),
    person('Kim', 'Sjö', 'dance 0701'),
    person('Anna', 'Berg', '198001011234'),
  ]
  expect(names(filterContactsByScoreUtil(people, typed.split(' ')))).toEqual(found)
})

test('people are sorted by first name, then last name, the nameless first', () => {
  const people = [
    person('Bo', 'Ek'),
    person('Åsa'),
    person(''),
    person('anna'),
    person('bo', 'Dahl'),
  ]
  // Case must not matter, so Dahl's "bo" precedes Ek's "Bo". "Åsa" comes after both, not next to
  // "anna".
  expect(names(sortContactsByFirstName(people))).toEqual(['', 'anna', 'bo', 'Bo', 'Åsa'])
})

test('only selected people who are listed count', () => {
  const selected = new Map([person('Bo'), person('Anna')].map(one => [one.id, one]))
  // Kim is listed but not selected and Anna is selected but not listed, which leaves Bo, matched
  // by id.
  expect(countSelectedContacts([person('Bo'), person('Kim')], selected)).toBe(1)
})

// Percentages are rounded: 1 of 8 is 12.5 and reads 13. With 0 of 0 the counts are equal, so the
// heading for all is used and no percentage appears.
test.each([
  [1, 8, 'some of 8: 1, 13 %'],
  [2, 3, 'some of 3: 2, 67 %'],
  [8, 8, 'all 8'],
  [0, 0, 'all 0'],
])('a heading that counts %i of %i', (filteredCount, totalCount, text) => {
  const headerSubtitles = {
    all: 'ARTICLES_SUBTITLE',
    filtered: 'ARTICLES_SUBTITLE_FILTERED',
  } as const
  const translate = (key: string, {count, total, percentage}: Record<string, unknown> = {}) =>
    key === headerSubtitles.all ? `all ${count}` : `some of ${total}: ${count}, ${percentage} %`
  expect(getHeaderText({translate, filteredCount, totalCount, headerSubtitles})).toBe(text)
})

test('the query keeps its blanks, except when there is nothing else', () => {
  const {result} = renderHook(useContactsFilter)
  act(() => result.current.setQuery('  Anna   BERG '))
  expect(result.current.query).toBe('  Anna   BERG ')
  // Outer and repeated blanks must not give empty keywords.
  expect(result.current.keywordsLowerCase).toEqual(['anna', 'berg'])
  act(() => result.current.setQuery('   '))
  expect(result.current.query).toBe('')
})

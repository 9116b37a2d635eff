import {languages} from './wording'

/** Every text by its place, as the names of its values. */
const valuesIn = (words: unknown, place = ''): [string, string[]][] =>
  typeof words === 'string'
    ? [[place, [...new Set(words.match(/\{\w+\}|\]\(.*?\)/g))].sort()]]
    : Object.entries(words as object).flatMap(([key, part]) => valuesIn(part, `${place}/${key}`))

test.each(Object.entries(languages))('%s has every text, with its values and links', (_, words) => {
  expect(Object.fromEntries(valuesIn(words))).toEqual(Object.fromEntries(valuesIn(languages.en)))
})

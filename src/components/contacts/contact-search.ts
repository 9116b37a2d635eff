import type {TextKey, Translate} from '@/core/translate'
import type {Contact, ContactMap} from '@/state/records/contact'

type Searchable = Pick<Contact, 'firstName' | 'lastName' | 'searchableLowerCase'>
type Named = Partial<Pick<Contact, 'firstName' | 'lastName'>>

/** Identity numbers are stored without the dash that they are shown and typed with. */
const isFound = (text: string, keyword: string) =>
  text.includes(keyword) || text.includes(keyword.replace(/(\d)-(\d)/, '$1$2'))

/** A match anywhere counts 2, in a name more; a single letter is hardly a hint. */
const keywordScore = ({firstName, lastName, searchableLowerCase}: Searchable, keyword: string) => {
  if (!isFound(searchableLowerCase, keyword)) return 0
  if (keyword.length === 1) return 1
  const names = [firstName, lastName].filter(name => name.toLowerCase().includes(keyword))
  return 2 + names.length
}

/** The contacts that match any keyword, the best first; equal ones keep their order. */
export const filterContactsByScoreUtil = <Person extends Searchable>(
  contacts: Person[],
  keywordsLowerCase: string[],
) =>
  contacts
    .map(contact => ({
      contact,
      score: keywordsLowerCase.reduce((sum, word) => sum + keywordScore(contact, word), 0),
    }))
    .filter(({score}) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({contact}) => contact)

const compareTexts = (a = '', b = '') => {
  const [first, second] = [a.toLowerCase(), b.toLowerCase()]
  if (first === second) return 0
  return first < second ? -1 : 1
}

export const sortContactsByFirstName = <Person extends Named>(contacts: Person[]) =>
  [...contacts].sort(
    (a, b) => compareTexts(a.firstName, b.firstName) || compareTexts(a.lastName, b.lastName),
  )

/** Whom a search finds, or all by their names. */
export const searchContacts = <Person extends Searchable>(
  contacts: Person[],
  keywords: string[],
) =>
  keywords.length
    ? filterContactsByScoreUtil(contacts, keywords)
    : sortContactsByFirstName(contacts)

export const countSelectedContacts = <Person extends {id: string}>(
  contacts: Person[],
  selected: ContactMap<unknown>,
) => contacts.filter(({id}) => selected.get(id)).length

interface HeaderText {
  translate: Translate
  filteredCount: number
  totalCount: number
  /** Keys of the texts for the whole list and for a part of it. */
  headerSubtitles: {all: TextKey; filtered: TextKey}
}

export const getHeaderText = ({
  translate,
  filteredCount,
  totalCount,
  headerSubtitles,
}: HeaderText) =>
  filteredCount === totalCount
    ? translate(headerSubtitles.all, {count: totalCount})
    : translate(headerSubtitles.filtered, {
        count: filteredCount,
        total: totalCount,
        percentage: Math.round((filteredCount / totalCount) * 100),
      })

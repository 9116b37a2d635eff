/*
 * Renders a gallery page for the search bar together with a small contact list that reacts to it.
 * The filter hook holds the query, its lower-case keywords pick the people shown, and the header
 * text is built from the two counts.
 */
import {Text, View} from 'react-native'

import {
  filterContactsByScoreUtil,
  getHeaderText,
  sortContactsByFirstName,
} from '@/components/contacts/contact-search'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {SearchBar} from '@/components/controls/SearchBar'
import {useTranslate} from '@/core/translate'
import {Board, Card} from '../Board'

/**
 * The whole name is kept in lower case because the keywords are too: 'Bo Ek' gives 'bo ek'. First
 * names must stay unique here, as they serve as keys of the list below.
 */
const people = ['Johan Lind', 'Anna Berg', 'Bo Ek', 'Åsa Nyström'].map(name => {
  const [firstName = '', lastName = ''] = name.split(' ')
  return {firstName, lastName, searchableLowerCase: name.toLowerCase()}
})

const headerSubtitles = {
  all: 'CONTACT_LIST_HEADER_SUBTITLE_ALL',
  filtered: 'CONTACT_LIST_HEADER_SUBTITLE_FILTERED',
} as const

export default function SearchPage() {
  const translate = useTranslate()
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()
  // Without keywords there is nothing to score, so everyone is shown by first name.
  const shown = keywordsLowerCase.length
    ? filterContactsByScoreUtil(people, keywordsLowerCase)
    : sortContactsByFirstName(people)

  // The bars share one setQuery, but the second has a fixed query.
  return (
    <Board>
      <Card title="Search bar: in use, filled, white">
        <View style={{marginHorizontal: -16}}>
          <SearchBar placeholder="Name, number or tag..." query={query} setQuery={setQuery} />
          <SearchBar placeholder="Name, number or tag..." query="els" setQuery={setQuery} />
          <View style={{backgroundColor: '#f4f4f4', paddingBottom: 8, marginTop: 8}}>
            <SearchBar
              placeholder="Search for free photos on Pexels..."
              backgroundColor="#ffffff"
              setQuery={setQuery}
            />
          </View>
        </View>
        <Text>
          {getHeaderText({
            translate,
            headerSubtitles,
            filteredCount: shown.length,
            totalCount: people.length,
          })}
        </Text>
        {shown.map(({firstName, lastName}) => (
          <Text key={firstName}>
            {firstName} {lastName}
          </Text>
        ))}
      </Card>
    </Board>
  )
}

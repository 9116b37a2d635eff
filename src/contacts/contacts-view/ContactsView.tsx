/*
 * Puts together the screen of contacts: a header with search and an add button, the lists below
 * it, and a modal that covers both during an import. The search text runs from SearchBar into
 * useContactsFilter, which returns the query for the field and the keywords for the lists. The
 * lists get the keywords deferred.
 */
import CirclePlus from 'lucide-react-native/icons/circle-plus'
import {useDeferredValue} from 'react'
import {View} from 'react-native'
import {useSelector} from 'react-redux'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {SearchBar} from '@/components/controls/SearchBar'
import {Header} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {formatOrganizationName} from '@/core/text/organization-name'
import {useTranslate} from '@/core/translate'
import type {REPRESENTATIVES_CONTACT_LIST} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectContactsImportInProgress} from '@/state/contacts'
import {selectOrganization} from '@/state/organization'
import {ContactsLists} from './ContactsLists'
import {ContactsViewStyle as styles} from './ContactsViewStyle'
import {getActionSheetItems} from './get-action-sheet-items'

/** The workspace's patients: a representative's own conversations, everybody, or whom a search finds. */
export function ContactsView({
  navigation,
  route,
}: ScreenProps<typeof REPRESENTATIVES_CONTACT_LIST>) {
  const translate = useTranslate()
  const {name} = useSelector(selectOrganization)
  // Read from the store, so the modal stays for as long as the flag is set, whichever screen
  // started the import.
  const isImporting = useSelector(selectContactsImportInProgress)
  // The query goes back to the field without delay, while keywordsLowerCase passes through
  // useDeferredValue. On a keystroke React first draws with the old keywords, which the memo of
  // ContactsLists can skip, and then draws the new ones in an interruptible pass.
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()

  return (
    <View style={styles.screen}>
      <Header
        showOrgSwitcher
        title={formatOrganizationName(name, translate)}
        rightIcon={CirclePlus}
        rightLabel={translate('GENERIC_ADD')}
        actionSheetItems={getActionSheetItems(navigation)}
        searchComponent={
          <View style={styles.column}>
            <SearchBar
              placeholder={translate('CONTACT_LIST_TEXT_INPUT_PLACEHOLDER_SEARCH')}
              query={query}
              setQuery={setQuery}
            />
          </View>
        }
      />
      {/* The letters show at once, and a long list follows when there is time. */}
      <ContactsLists
        keywordsLowerCase={useDeferredValue(keywordsLowerCase)}
        parameters={route.params}
      />
      <LoadingModal loading={isImporting} />
    </View>
  )
}

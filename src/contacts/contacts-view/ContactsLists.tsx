/*
 * Lays out the open list with its banners, tab switch, header, rows and footer. useContactsLists
 * turns the props into the contacts to show and the flags that decide which of these parts appear.
 * During a search the switch is hidden.
 */
import {memo} from 'react'
import {View} from 'react-native'

import {ContactList} from '@/components/contacts/ContactList'
import {TryAgain} from '@/components/loading/TryAgain'
import type {Contact} from '@/state/records/contact'
import {ContactRow} from './ContactRow'
import {ContactsBanners} from './ContactsBanners'
import {ContactsSwitch} from './ContactsSwitch'
import {ContactsViewStyle as styles} from './ContactsViewStyle'
import {EmptyList} from './EmptyList'
import {FilteredListHeader} from './FilteredListHeader'
import {ImportContactsPrompt} from './ImportContactsPrompt'
import {isToInvite} from './process-contacts'
import {type Props, useContactsLists} from './useContactsLists'

/**
 * Line and renderRow are made once, outside the component. A separator defined during drawing
 * would be a new component type each time, and React would mount every line afresh.
 */
const Line = () => <View style={styles.line} />
const renderRow = ({item}: {item: Contact}) => <ContactRow contact={item} />

/**
 * Thanks to memo, a drawing of the parent with unchanged props stops here, which is what lets the
 * deferred keywords keep typing quick.
 */
export const ContactsLists = memo((props: Props) => {
  const {activeTab, setActiveTab, filteredContacts, totalCount, refreshContacts, ...lists} =
    useContactsLists(props)
  const {isSearch, isLoading, hasFailed, hasFewPatients} = lists

  // With a totalCount of 0, EmptyList fills the space, unless loading failed and TryAgain stands
  // alone. A search that finds 0 of 40 keeps the header and shows no EmptyList. The footer's
  // prompt needs a totalCount above 0 because EmptyList brings its own.
  return (
    <View style={styles.lists}>
      <ContactsBanners />
      {!isSearch && <ContactsSwitch activeTab={activeTab} setActiveTab={setActiveTab} />}
      <ContactList
        // Each list begins at its top.
        key={activeTab}
        contacts={filteredContacts}
        search={props.keywordsLowerCase.join(' ')}
        isPicker={false}
        renderItem={renderRow}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={Line}
        ListHeaderComponent={
          <FilteredListHeader
            totalCount={totalCount}
            filteredCount={filteredContacts.length}
            showsTip={!isSearch && isToInvite(filteredContacts[0])}
          />
        }
        ListEmptyComponent={
          totalCount || hasFailed ? null : <EmptyList isLoading={isLoading} activeTab={activeTab} />
        }
        ListFooterComponent={
          <>
            {hasFailed && <TryAgain load={refreshContacts} />}
            {hasFewPatients && totalCount > 0 && <ImportContactsPrompt />}
          </>
        }
      />
    </View>
  )
})

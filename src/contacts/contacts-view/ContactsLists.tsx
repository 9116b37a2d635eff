import {memo, useCallback} from 'react'
import {View} from 'react-native'

import {ContactList} from '@/components/contacts/ContactList'
import {TryAgain} from '@/components/loading/TryAgain'
import {useJustMoved} from '@/components/useJustMoved'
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

const Line = () => <View style={styles.line} />

export const ContactsLists = memo((props: Props) => {
  const {activeTab, setActiveTab, filteredContacts, totalCount, refreshContacts, ...lists} =
    useContactsLists(props)
  const {isSearch, isLoading, hasFailed, hasFewPatients} = lists
  const search = props.keywordsLowerCase.join(' ')
  const {hasJustMoved, onPointerEnter} = useJustMoved(
    filteredContacts.map(({id}) => id),
    `${activeTab} ${search}`,
  )
  const renderRow = useCallback(
    ({item}: {item: Contact}) => <ContactRow contact={item} hasJustMoved={hasJustMoved} />,
    [hasJustMoved],
  )

  return (
    <View style={styles.lists}>
      <ContactsBanners />
      {!isSearch && <ContactsSwitch activeTab={activeTab} setActiveTab={setActiveTab} />}
      <View style={styles.lists} onPointerEnter={onPointerEnter}>
        <ContactList
          // Each list begins at its top.
          key={activeTab}
          contacts={filteredContacts}
          search={search}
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
            totalCount || hasFailed ? null : (
              <EmptyList isLoading={isLoading} activeTab={activeTab} />
            )
          }
          ListFooterComponent={
            <>
              {hasFailed && <TryAgain load={refreshContacts} />}
              {hasFewPatients && totalCount > 0 && <ImportContactsPrompt />}
            </>
          }
        />
      </View>
    </View>
  )
})

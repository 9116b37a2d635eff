/*
 * Shows contact rows in an inbox, in pickers with a selection limit, and as single items with
 * custom labels. A small factory turns a name into a full contact, and each example overrides just
 * the facts it wants to show. The inbox and the colleagues are built once at load, while the
 * single items are built during render. On mount a session for Amira is put into the store, using
 * the same id as the representative assigned to contacts by default.
 */
import {useEffect, useState} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {useDispatch} from 'react-redux'
import {
  ContactItem,
  ContactItemStyle,
  ContactItemWithMessageInfo,
  SelectableContactItem,
} from '@/components/contacts'
import {ContactList} from '@/components/contacts/ContactList'
import {SelectableListHeader} from '@/components/contacts/SelectableListHeader'
import {noOps} from '@/core/async/do-nothing'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {updateSession} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import {Board, Card} from '../Board'

const amira = {id: 'amira', firstName: 'Amira', lastName: 'Haddad'}
const jonas = {id: 'jonas', firstName: 'Jonas', lastName: 'Berg'}

/**
 * Counts back in days of 86,400,000 ms from the moment of the call, so at(1) is exactly 24 hours
 * ago and not the start of yesterday.
 */
const at = (daysAgo: number) => new Date(Date.now() - daysAgo * 86_400_000).toISOString()

/**
 * The first word becomes the first name and the rest the last name: "Sam Lund" gives "Sam" and
 * "Lund", "Bo" gives an empty last name, and an empty name leaves both empty. The name is also the
 * id, so names must be unique within a list. Facts are spread last and override any default,
 * including the id.
 */
const patient = (name: string, facts: Partial<Contact> = {}): Contact => {
  const [firstName = '', ...lastNames] = name.split(' ')
  return {
    id: name,
    type: 'individual',
    firstName,
    lastName: lastNames.join(' '),
    phoneNumber: '+46701740640',
    searchableLowerCase: name.toLowerCase(),
    signedIn: true,
    latestMessageTime: at(0),
    assignedReps: [amira],
    assignedToCurrentRep: true,
    ...facts,
  }
}

/**
 * Each row covers a case: counts of 2, 12, 120 and 140 lie on both sides of 99, Ingrid has nobody
 * assigned, and Wilhelmina has not signed in. Her third representative is a copy of Jonas with its
 * own id, so the three stay distinguishable. The last row has neither name nor phone number.
 */
const inbox = [
  patient('Elsa Nyström', {
    nin: '196203142285',
    numberOfUnreadMessages: 2,
    assignedReps: [jonas, amira],
  }),
  patient('Marta Oliveira', {numberOfUnreadMessages: 12, latestMessageTime: at(1)}),
  patient('Theo Bakker', {nin: '197511054430', resolved: true, latestMessageTime: at(1)}),
  patient('Ingrid Halvorsen', {
    nin: '194902280063',
    numberOfUnreadMessages: 140,
    latestMessageTime: at(9),
    assignedReps: [],
    assignedToCurrentRep: false,
  }),
  patient('Karim Lindqvist', {numberOfUnreadMessages: 120, latestMessageTime: at(9)}),
  patient('Wilhelmina Konstantina Papadopoulou-Schwarzenberg', {
    signedIn: false,
    resolved: true,
    phoneNumber: '+35191255502012345',
    assignedReps: [amira, jonas, {...jonas, id: '3', firstName: 'Konstantina Alexandra'}],
    latestMessageTime: '2000-01-01T00:00:00.000Z',
  }),
  patient('', {phoneNumber: '', resolved: true}),
]

/**
 * The arrow function passes only the name; handing patient straight to map would make the index
 * its second argument.
 */
const colleagues = ['Jonas Berg', 'Sofia Ribeiro', 'Bo', 'Wilhelmina Konstantina Papadopoulou'].map(
  name => patient(name, {type: 'representative'}),
)

/**
 * Reuses amira.id so that the session's user matches the representative in assignedReps. The
 * expiry is simply the time the module was loaded.
 */
const amirasSession = updateSession({
  passCodeTokensByRole: [
    {
      passCodeToken: {token: '', expiration: new Date()},
      role: 'ORGANIZATION_REPRESENTATIVE',
      userUuidForRole: amira.id,
    },
  ],
})

const Line = () => <View style={styles.line} />

/**
 * Each picker holds its own selection, so the two on the page do not affect each other.
 */
function Picker({limit}: {limit: number}) {
  const translate = useTranslate()
  // Holds contact ids, which here equal the names, so "Bo" starts out selected.
  const [chosen, setChosen] = useState(['Bo'])
  // With a limit of 1 the picker is full from the start: the other three rows are disabled until
  // Bo is unselected. With a limit of 9 the four colleagues can never fill it.
  const isFull = chosen.length >= limit
  // Selecting checks isFull again, so a row's callback cannot push the selection past the limit.
  // Select all ignores that check and takes all four, which is why it has to be disabled whenever
  // the limit is below four. The fixed total of 10 against four listed people gives the header a
  // filtered list to describe.
  return (
    <ContactList
      contacts={colleagues}
      ItemSeparatorComponent={Line}
      ListHeaderComponent={
        <SelectableListHeader
          translate={translate}
          filteredCount={colleagues.length}
          totalCount={10}
          selectedCount={chosen.length}
          headerSubtitles={{
            all: 'REPRESENTATIVES_SUBTITLE_ALL',
            filtered: 'REPRESENTATIVES_SUBTITLE_FILTERED',
          }}
          selectAll={() => setChosen(colleagues.map(({id}) => id))}
          unselectAll={() => setChosen([])}
          disableSelectAll={limit < colleagues.length}
        />
      }
      renderItem={({item}) => (
        <SelectableContactItem
          contact={item}
          selected={chosen.includes(item.id)}
          disabled={isFull && !chosen.includes(item.id)}
          handleSelect={({id}) => !isFull && setChosen([...chosen, id])}
          handleUnselect={({id}) => setChosen(chosen.filter(other => other !== id))}
        />
      )}
    />
  )
}

export default function PeoplePage() {
  const dispatch = useDispatch()
  useEffect(() => {
    // Dispatched after the first render, so rows that depend on the session may change once right
    // after mounting.
    dispatch(amirasSession)
  }, [dispatch])
  const {AttentionColor, LighterColor2, PrimaryColor} = useTheme()
  return (
    <Board>
      <Card title="Inbox: unread, resolved, unassigned, 99+, pending with long name, nobody">
        <View style={styles.list}>
          <ContactList
            contacts={inbox}
            ItemSeparatorComponent={Line}
            renderItem={({item}) => (
              <ContactItemWithMessageInfo
                contact={item}
                handlePress={noOps}
                isMarkChatResolvedEnabled
              />
            )}
          />
        </View>
      </Card>
      <Card title="Picker">
        <View style={styles.list}>
          <Picker limit={9} />
        </View>
      </Card>
      <Card title="Picker of one at most">
        <View style={styles.list}>
          <Picker limit={1} />
        </View>
      </Card>
      <Card title="Custom label; phone contact; labels at the end">
        <View style={styles.list}>
          <ContactItem contact={patient('Sam Lund')} customLabel="Guest" handlePress={noOps} />
          <Line />
          <ContactItem
            contact={patient('Rosa Almeida')}
            hideAvatar
            hideAssignedReps
            hidePhoneNumber
          >
            <Text>Already a patient</Text>
          </ContactItem>
          <Line />
          <ContactItem contact={patient('Sam Lund')} customLabel="Invite sent Yesterday">
            <View style={[ContactItemStyle.pendingLabelView, {backgroundColor: AttentionColor}]}>
              <Text style={ContactItemStyle.pendingLabel}>Pending</Text>
            </View>
          </ContactItem>
          <Line />
          <ContactItem contact={patient('Rosa Almeida')} customLabel="Not invited yet">
            <View style={[ContactItemStyle.connectLabelView, {backgroundColor: LighterColor2}]}>
              <Text style={[ContactItemStyle.connectButton, {color: PrimaryColor}]}>Invite</Text>
            </View>
          </ContactItem>
        </View>
      </Card>
    </Board>
  )
}

/**
 * Hiding the overflow clips the rows to the rounded corners of the frame.
 */
const styles = StyleSheet.create({
  list: {borderWidth: 1, borderColor: '#e8e8e8', borderRadius: 12, overflow: 'hidden'},
  line: {height: 1, backgroundColor: '#e8e8e8'},
})

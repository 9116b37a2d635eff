/*
 * Connects the team chat of the workspace to ChatView. The group's id from the store begins the
 * chain: chat is made from it, conversation from chat, and useLiveChat takes chat along with focus
 * and loading state. Until the id is there and loading has been over once, the screen shows its
 * header above a spinner or a retry. From then on the header is ChatView's child, and ChatView
 * chooses what stands in the place of the messages.
 */
import {useIsFocused} from '@react-navigation/native'
import UserPlus from 'lucide-react-native/icons/user-plus'
import {useMemo, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import colleagues from '@/_assets/images/colleagues-empty.svg'
import {teamChat} from '@/backend/messaging/chats'
import {useMissingContacts} from '@/components/contacts/useMissingContacts'
import {Header} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {formatOrganizationName} from '@/core/text/organization-name'
import {DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {REPRESENTATIVES_INVITED_REPRESENTATIVES} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectGroup} from '@/state/group'
import {selectMessages} from '@/state/messages'
import {selectOrganization} from '@/state/organization'
import {selectRepresentative} from '@/state/representative'
import type {Dispatch} from '@/state/store/store-access'
import {ChatView} from './ChatView'
import {teamConversation} from './conversation'
import {useLiveChat} from './useLiveChat'

/** Where the workspace's colleagues talk among themselves. */
export function ColleaguesChat({navigation}: ScreenProps) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const {name} = useSelector(selectOrganization)
  const author = useSelector(selectRepresentative)
  const {id} = useSelector(selectGroup)
  const {areMissing, load} = useMissingContacts()
  // What remains in slice, such as loading and error, goes to ChatView as props of the same names.
  const {data, ...slice} = useSelector(selectMessages)

  // Memoized because conversation depends on this object's identity: a new chat in each render
  // would rebuild the conversation as well.
  const chat = useMemo(() => (id ? teamChat(id) : undefined), [id])
  const conversation = useMemo(
    () => chat && teamConversation({dispatch, chat, author}),
    [dispatch, chat, author],
  )
  useLiveChat(chat, {isShown: useIsFocused(), isLoaded: !slice.loading})

  // Whoever has begun to write keeps the field when the messages are loaded anew.
  const [hasOpened, setOpened] = useState(false)
  // Set while rendering, which React answers with another render at once; the test of hasOpened
  // keeps that from repeating. Nothing sets it back, so a later loading leaves ChatView mounted.
  if (!slice.loading && !hasOpened) setOpened(true)

  const header = (
    <Header
      showOrgSwitcher
      title={formatOrganizationName(name, translate)}
      rightIcon={UserPlus}
      rightLabel={translate('INVITED_REPRESENTATIVES_ADD')}
      rightOnPress={() => navigation.navigate(REPRESENTATIVES_INVITED_REPRESENTATIVES)}
    />
  )
  if (!chat || !conversation || !hasOpened) {
    // The retry needs both missing contacts and a missing id. With an id the wait is for messages,
    // so the spinner stays.
    return (
      <View style={styles.screen}>
        {header}
        {areMissing && !id ? (
          <View style={styles.middle}>
            <TryAgain load={load} />
          </View>
        ) : (
          <LoadingSpinner />
        )}
      </View>
    )
  }
  // The key gives another group a ChatView with fresh state.
  return (
    <ChatView
      key={id}
      {...slice}
      messages={data}
      chat={chat}
      conversation={conversation}
      author={author}
      pdfConsent="GENERIC_CONFIRM"
      whenEmpty={<FirstMessageHint />}
    >
      {header}
    </ChatView>
  )
}

/**
 * The content grows to the free height, so that picture and words stand in the middle, and scrolls
 * where they need more room.
 */
function FirstMessageHint() {
  const translate = useTranslate()
  return (
    <ScrollView contentContainerStyle={styles.hint}>
      <Picture source={colleagues} style={styles.picture} />
      <SensitiveText style={styles.title}>{translate('MESSAGES_NO_MESSAGES_TITLE')}</SensitiveText>
      <SensitiveText style={styles.text}>{translate('MESSAGES_NO_MESSAGES_BODY')}</SensitiveText>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  middle: {flex: 1, justifyContent: 'center'},
  hint: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 24,
    paddingHorizontal: 40,
  },
  picture: {width: 177, height: 180},
  title: {
    fontFamily: 'opensans-bold',
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'center',
    color: DravonelBlack,
  },
  text: {maxWidth: 440, ...BodyText, textAlign: 'center', color: DravonelBlack},
})

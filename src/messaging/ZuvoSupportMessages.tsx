/*
 * Opens the chat with the support team by making its contact the current one in the store, and
 * then hands over to PatientChat. It waits until the contacts have loaded or failed to load.
 * Without a support contact it shows an error banner and goes back by itself.
 */
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SYSTEM_MESSAGE_ZUVO_TEAM_CONTACT_NOT_FOUND} from '@/core/settings/system-message-keys'
import {DravonelWhite} from '@/core/theme/colors'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {
  changeCurrentContact,
  selectContactsState,
  selectCurrentContact,
  selectZuvoTeamContact,
} from '@/state/contacts'
import {showSystemMessage} from '@/state/system-message'
import {PatientChat} from './PatientChat'

/**
 * Milliseconds the error banner stays before the screen closes: 3 seconds.
 */
const timeToRead = 3_000

/** The conversation with the support team, which stands among the workspace's patients. */
export function ZuvoSupportMessages(
  props: ScreenProps<typeof REPRESENTATIVES_MESSAGE_ZUVO_SUPPORT>,
) {
  const {navigation} = props
  const dispatch = useDispatch()
  const supportContact = useSelector(selectZuvoTeamContact)
  const currentContact = useSelector(selectCurrentContact)

  const {status} = useSelector(selectContactsState)
  // A failed load counts as finished too. Otherwise the spinner would turn for ever, with no
  // message and no way back by itself.
  const isLoaded = status === 'ok' || status === 'error'

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as soon as the contacts are there
  useEffect(() => {
    // The effect depends on isLoaded alone, so a later change of the support contact doesn't
    // select it again.
    if (!isLoaded) return
    if (supportContact) {
      dispatch(changeCurrentContact(supportContact))
      return
    }
    dispatch(showSystemMessage(SYSTEM_MESSAGE_ZUVO_TEAM_CONTACT_NOT_FOUND))
    const timer = setTimeout(() => safelyGoBack(navigation), timeToRead)
    // Someone who presses back within the 3 seconds unmounts the screen. Without this the timer
    // would still fire and go back a second time.
    return () => clearTimeout(timer)
  }, [isLoaded])

  // The store is changed in an effect, after the first render, so until then it can still hold
  // another patient. Comparing the ids keeps that patient's conversation from being shown here for
  // a moment.
  if (supportContact && currentContact?.id === supportContact.id) return <PatientChat {...props} />
  return (
    <View style={styles.screen}>
      <Header leftIcon={ThemedBackIcon} leftOnPress={() => safelyGoBack(navigation)} />
      <Banners
        items={[
          errorBanner(
            SYSTEM_MESSAGE_ZUVO_TEAM_CONTACT_NOT_FOUND,
            'SYSTEM_MESSAGE_ZUVO_TEAM_CONTACT_NOT_FOUND_ERROR',
          ),
        ]}
      />
      <LoadingModal loading />
    </View>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: DravonelWhite}})

/*
 * Decides whether a call may be on the screen at all, and then which stage of it is shown.
 * CallView holds back the call while the PIN comes first or the screen is out of focus, and turns
 * to NoVideoService on a phone without a service. Otherwise Call takes its state from useCallView
 * and goes from JoiningModal, once onJoined has led to a videoSession, to VideoCallSession with
 * the layout, the dialog and the panels inside it.
 */
import {useIsFocused} from '@react-navigation/native'
import {StatusBar, StyleSheet, View} from 'react-native'

import {Spinner} from '@/components/loading/Spinner'
import {useHideSplashScreen} from '@/components/loading/useHideSplashScreen'
import {isNative} from '@/core/device/platform'
import {videoService} from '@/core/settings/environment'
import {DarkBlue, DravonelWhite} from '@/core/theme/colors'
import {CallLayout} from './CallLayout'
import type {CallViewProps} from './call-view-props'
import {DetailsInCall} from './DetailsInCall'
import {JoiningApprovalDialog} from './JoiningApprovalDialog'
import {JoiningModal} from './joining/JoiningModal'
import {MeetingSettings} from './MeetingSettings'
import {NoVideoService} from './NoVideoService'
import {useCallView} from './useCallView'
import {usePinFirst} from './usePinFirst'
import {VideoCallSession} from './VideoCallSession'

/** Another meeting is another call, with the microphone and camera on. */
export function CallView(props: CallViewProps) {
  // Guests come here by a link, and reload the page.
  useHideSplashScreen()
  const isPassedThrough = usePinFirst(props)
  // Beneath another screen it would go on unnoticed: another call's link opens that one above.
  const isInFront = useIsFocused()
  // This takes Call out of the tree, so its component state is lost when the screen loses focus,
  // and a return mounts it anew. The hooks above must stay before this return.
  if (isPassedThrough || !isInFront) return <View style={styles.screen} />
  if (isNative && videoService() === 'none') return <NoVideoService {...props} />
  // The key makes a change of meetingId on the same screen, say from A to B, remount Call, so that
  // nothing kept in A's hooks reaches B.
  return (
    <>
      <StatusBar barStyle="light-content" />
      <Call key={props.route.params?.meetingId} {...props} />
    </>
  )
}

function Call(props: CallViewProps) {
  const call = useCallView(props)
  const {meetingId = '', personalInvitationId, isInstantCall} = props.route.params ?? {}
  const {videoSession, meeting} = call

  // Must come before the test for videoSession: a closed call without a session would otherwise
  // ask to join again.
  if (call.isClosed) return <View style={styles.screen} />
  if (!videoSession) {
    return (
      <JoiningModal
        meetingId={meetingId}
        personalInvitationId={personalInvitationId}
        navigation={props.navigation}
        onJoined={call.onJoined}
        onJoiningStarted={call.onJoiningStarted}
      />
    )
  }
  // While this shows, VideoCallSession is unmounted, so the session after a reset begins with
  // fresh state.
  if (call.isResetting) {
    return (
      <View style={styles.screen}>
        <Spinner size="large" color={DravonelWhite} />
      </View>
    )
  }
  // A session that ends by itself goes straight to quitCall, whereas the end button goes through
  // handleEndPressed. The panel holds one value, so details and settings are never both visible.
  return (
    <VideoCallSession
      videoSession={videoSession}
      onConnected={call.onConnected}
      onDisconnected={call.quitCall}
    >
      {session => (
        <>
          <JoiningApprovalDialog
            joiningRequester={call.incomingJoiningRequest}
            onDeny={call.denyRequest}
            onAllow={call.allowRequest}
          />
          <CallLayout
            {...session}
            controls={call.controls}
            chatDisplayName={call.chatDisplayName}
            onShare={call.onShare}
            onOpenSettings={call.onOpenSettings}
            onEnd={call.handleEndPressed}
          />
          {meeting && (
            <DetailsInCall
              visible={call.panel === 'details'}
              meeting={meeting}
              hasCompany={session.streams.length > 0}
              isInstantCall={isInstantCall}
              onClose={call.onClosePanel}
              quitCall={call.quitCall}
            />
          )}
          <MeetingSettings visible={call.panel === 'settings'} onClose={call.onClosePanel} />
        </>
      )}
    </VideoCallSession>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: DarkBlue},
})

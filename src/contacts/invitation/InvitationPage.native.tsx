/*
 * Shows an invitation page in a native web view that caches nothing and loads no address but its
 * own.
 */
import WebView from 'react-native-webview'

import type {InvitationPageProps} from './invitation-page-props'

export const InvitationPage = ({url, title}: InvitationPageProps) => (
  <WebView
    aria-label={title}
    source={{uri: url}}
    cacheEnabled={false}
    // Its links are for the patient.
    onShouldStartLoadWithRequest={request => request.url === url}
  />
)

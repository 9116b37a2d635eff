import WebView from 'react-native-webview'

import type {PageFrameProps} from './page-frame-props'

/** Shows a page that patients will see, as it stands this moment. */
export const PageFrame = ({url, title, onLoadEnd}: PageFrameProps) => (
  <WebView
    aria-label={title}
    source={{uri: url}}
    cacheEnabled={false}
    onLoadEnd={onLoadEnd}
    // Its links are for the patient.
    onShouldStartLoadWithRequest={request => request.url === url}
  />
)

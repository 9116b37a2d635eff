import {useRef} from 'react'
import WebView from 'react-native-webview'

import type {PageFrameProps} from './page-frame-props'

/** Shows a page that patients will see, as it stands this moment. */
export function PageFrame({url, title, onLoadEnd}: PageFrameProps) {
  const loaded = useRef<string>(undefined)
  return (
    <WebView
      aria-label={title}
      source={{uri: url}}
      cacheEnabled={false}
      onLoadEnd={() => {
        loaded.current = url
        onLoadEnd?.()
      }}
      // Its links are for the patient. Until it is there, it may lead on to where it stands, and its frames are its own.
      onShouldStartLoadWithRequest={({isTopFrame}) => loaded.current !== url || !isTopFrame}
    />
  )
}

import {Linking} from 'react-native'

import {openOnce} from './open-once'
import {isMobileWeb, isWeb} from './platform'

/** Keeps the app in sight: a small window on computers, the app made for the link on phones. */
export const openURLAsPopup = (url: string, width = 800) =>
  openOnce(url, () => {
    if (isWeb && !isMobileWeb) window.open(url, 'popup', `width=${width},height=600,noopener`)
    else Linking.openURL(url)
  })

import {openBrowserAsync} from 'expo-web-browser'
import {Linking} from 'react-native'

import {assertOpenable, isWebPage} from '@/core/text/openable-link'

/** Web pages open inside the app, other links in the app that is made for them. */
export const openInBrowser = async (link: string) => {
  assertOpenable(link)
  if (isWebPage(link)) await openBrowserAsync(link)
  else await Linking.openURL(link)
}

/*
 * Gives the link that started the app, and reports later ones.
 */
import {Linking} from 'react-native'

export const openingLink = () => Linking.getInitialURL()

export const onLink = (handler: (link: string) => void) => {
  Linking.addEventListener('url', ({url}) => handler(url))
}

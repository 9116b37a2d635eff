import {loadAsync} from 'expo-font'

/** Registers every face under its family name. */
export const loadFonts = () =>
  loadAsync({
    'opensans-regular': require('@/_assets/fonts/opensans-regular.ttf'),
    'opensans-italic': require('@/_assets/fonts/opensans-italic.ttf'),
    'opensans-semibold': require('@/_assets/fonts/opensans-semibold.ttf'),
    'opensans-semibold-italic': require('@/_assets/fonts/opensans-semibold-italic.ttf'),
    'opensans-bold': require('@/_assets/fonts/opensans-bold.ttf'),
    'opensans-bold-italic': require('@/_assets/fonts/opensans-bold-italic.ttf'),
    'raleway-bold': require('@/_assets/fonts/raleway-bold.ttf'),
    'raleway-extrabold': require('@/_assets/fonts/raleway-extrabold.ttf'),
    'raleway-medium': require('@/_assets/fonts/raleway-medium.ttf'),
    'quincy-extrabold': require('@/_assets/fonts/quincy-extrabold.ttf'),
    'quincy-bold': require('@/_assets/fonts/quincy-bold.ttf'),
    'quincy-regular': require('@/_assets/fonts/quincy-regular.ttf'),
    'quincy-medium': require('@/_assets/fonts/quincy-medium.ttf'),
  })

/** It is among them. */
export const loadTitleFont = async () => {}

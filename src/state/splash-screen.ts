import {createReducer} from './create-reducer'
import type {RootState} from './root-reducer'

export const splashScreenName = 'splashScreen'

export const splashScreenReducer = createReducer(
  {visible: true},
  {SPLASH_SCREEN_HIDDEN: () => ({visible: false})},
)

export const hideSplashScreen = () => ({type: 'SPLASH_SCREEN_HIDDEN'})

export const selectSplashScreenVisible = (state: RootState) => state.splashScreen.visible

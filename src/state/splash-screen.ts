/*
 * Remembers whether the splash screen shows: visible from the start, then hidden until the slice
 * itself is reset.
 */
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export const splashScreenReducer = createReducer(
  {visible: true},
  {SPLASH_SCREEN_HIDDEN: () => ({visible: false})},
)

export const hideSplashScreen = () => ({type: 'SPLASH_SCREEN_HIDDEN'})

export const selectSplashScreenVisible = (state: RootState) => state.splashScreen.visible

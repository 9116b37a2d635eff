import {returnToOpenScreens} from './return-to-open-screens'
import {screenLayout} from './screen-layout'

export const pageTitle = 'Zuvo'

/** What all stacks of screens have in common. */
export const stackSettings = {
  screenLayout,
  screenOptions: {
    headerShown: false,
    gestureEnabled: false,
    title: pageTitle,
    // As high as the window: in browsers a screen would otherwise grow with its content, past the lower edge.
    cardStyle: {flex: 1},
  },
  UNSTABLE_router: returnToOpenScreens,
}

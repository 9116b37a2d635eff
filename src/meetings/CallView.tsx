import {ComingScreen} from '@/components/ComingScreen'
import {useHideSplashScreen} from '@/core/use-hide-splash-screen'
import type {ScreenProps} from '@/navigation/types'

export function CallView(props: ScreenProps) {
  // Guests come here by a link, and reload the page.
  useHideSplashScreen()
  return <ComingScreen {...props} />
}

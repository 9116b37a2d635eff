import {ComingScreen} from '@/components/loading/ComingScreen'
import {useHideSplashScreen} from '@/components/loading/useHideSplashScreen'
import type {ScreenProps} from '@/navigation/types'

export function CallView(props: ScreenProps) {
  // Guests come here by a link, and reload the page.
  useHideSplashScreen()
  return <ComingScreen {...props} />
}

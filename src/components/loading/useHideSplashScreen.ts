import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {hideSplashScreen} from '@/state/splash-screen'

/** For screens that a link may open as the first. */
export const useHideSplashScreen = () => {
  const dispatch = useDispatch()
  useEffect(() => {
    dispatch(hideSplashScreen())
  }, [dispatch])
}

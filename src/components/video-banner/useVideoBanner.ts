import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {getVideoBanners} from '@/backend/home/content'
import type {VideoBannerSet} from '@/state/records/content'
import {selectVideoBannerState, videoBannerLoading, videoBannerSuccess} from '@/state/video-banner'

/** The film for a place in the app. All places share one load; "error" means that there is none for this one. */
export const useVideoBanner = (key: keyof VideoBannerSet) => {
  const dispatch = useDispatch()
  const state = useSelector(selectVideoBannerState)

  useEffect(() => {
    if (state.status !== 'uninitialized') return
    dispatch(videoBannerLoading())
    getVideoBanners().then(banners => dispatch(videoBannerSuccess(banners)))
  }, [state.status, dispatch])

  if (state.status !== 'ok') return {videoBannerStatus: state.status}
  const videoBanner = state.videoBannerSet[key] ?? undefined
  return {videoBannerStatus: videoBanner ? ('ok' as const) : ('error' as const), videoBanner}
}

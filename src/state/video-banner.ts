/*
 * Holds a video banner set and how far its loading has come. The set exists only under the status
 * 'ok', so readers must check the status first.
 */
import type {VideoBannerSet} from './records/content'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

type VideoBannerState =
  {status: 'uninitialized' | 'loading'} | {status: 'ok'; videoBannerSet: VideoBannerSet}

export const videoBannerReducer = createReducer({status: 'uninitialized'} as VideoBannerState, {
  // Drops a set that is already there, unlike `TASKS_LOAD`, so it is gone until the next one
  // arrives.
  VIDEO_BANNER_LOADING: (): VideoBannerState => ({status: 'loading'}),
  VIDEO_BANNER_LOAD_COMPLETE: (_, videoBannerSet: VideoBannerSet): VideoBannerState => ({
    status: 'ok',
    videoBannerSet,
  }),
})

export const videoBannerLoading = () => ({type: 'VIDEO_BANNER_LOADING'})
export const videoBannerSuccess = (videoBannerSet: VideoBannerSet) => ({
  type: 'VIDEO_BANNER_LOAD_COMPLETE',
  payload: videoBannerSet,
})

export const selectVideoBannerState = (state: RootState) => state.videoBanner

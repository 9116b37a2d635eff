import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

const initial = {services: [] as string[], profileImageUrl: '', bannerImageUrl: ''}

/** The clinic page as it stands in its editor. */
export const editClinicReducer = createReducer(initial, {
  EDIT_CLINIC_SET_SERVICES: (state, services: string[]) => ({...state, services}),
  EDIT_CLINIC_SET_PROFILE_IMAGE_URL: (state, profileImageUrl: string) => ({
    ...state,
    profileImageUrl,
  }),
  EDIT_CLINIC_SET_BANNER_IMAGE_URL: (state, bannerImageUrl: string) => ({...state, bannerImageUrl}),
})

export const editClinicSetServices = (services: string[]) => ({
  type: 'EDIT_CLINIC_SET_SERVICES',
  payload: services,
})
export const editClinicSetProfileImageUrl = (url: string) => ({
  type: 'EDIT_CLINIC_SET_PROFILE_IMAGE_URL',
  payload: url,
})
export const editClinicSetBannerImageUrl = (url: string) => ({
  type: 'EDIT_CLINIC_SET_BANNER_IMAGE_URL',
  payload: url,
})

export const selectEditClinic = (state: RootState) => state['edit-clinic']

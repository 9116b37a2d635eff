/*
 * Ties the five route names of the clinic page to their screens and hands them to the shared
 * `Stack`. The two picture routes lead to variants of one chooser. The map stands outside the
 * component, so every render passes the same object.
 */
import * as routes from '@/navigation/route-names'
import {Stack} from '@/navigation/Stack'
import type {ClinicPageScreens} from '@/navigation/screens'
import type {Routes} from '@/navigation/types'
import {AddBannerImage, AddProfileImage} from './add-images'
import {Edit} from './Edit'
import {PreviewScreen} from './PreviewScreen'
import {ShareScreen} from './ShareScreen'

const screens: Routes<ClinicPageScreens> = {
  [routes.REPRESENTATIVES_CLINIC_PAGE_EDIT]: Edit,
  [routes.REPRESENTATIVES_CLINIC_PAGE_ADD_PROFILE_IMAGE]: AddProfileImage,
  [routes.REPRESENTATIVES_CLINIC_PAGE_ADD_BANNER_IMAGE]: AddBannerImage,
  [routes.REPRESENTATIVES_CLINIC_PAGE_PREVIEW]: PreviewScreen,
  [routes.REPRESENTATIVES_CLINIC_PAGE_SHARE]: ShareScreen,
}

/** The clinic's public page: changed, seen as patients see it, and shared. */
export const ClinicPageStack = () => <Stack screens={screens} />

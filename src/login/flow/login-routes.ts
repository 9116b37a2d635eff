import {LoginStart} from '@/login/start/LoginStart'
import {LOGIN} from '@/navigation/route-names'
import type {LoginScreens} from '@/navigation/screens'
import type {Routes} from '@/navigation/types'
import {laterSteps} from './later-steps'

/** The steps of signing in and signing up. They exist for everybody, at all times. */
export const loginRoutes: Routes<LoginScreens> = {[LOGIN]: LoginStart, ...laterSteps}

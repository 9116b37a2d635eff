import type {Navigation} from '@/navigation/types'
import type {LoginState} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'

/** What every step of the login works with. Before the first screen, the navigation stands still. */
export interface LoginContext {
  dispatch: Dispatch
  navigation: Pick<Navigation, 'navigate' | 'dispatch'>
  loginState: LoginState
}

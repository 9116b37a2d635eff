/*
 * Switches the open workspace and turns a failed switch into a dialog with two ways on. The hook
 * returns switchTo, which hands the chosen organization to switchOrg, and hasFailed, which a
 * failure sets and the next success clears. An invariant violation ends the attempt silently and
 * leaves the flag as it was.
 */
import type {DrawerContentComponentProps} from '@react-navigation/drawer'
import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {alertService} from '@/components/overlays/alert-service'
import {useTranslate} from '@/core/translate'
import {selectRole} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'

/** Opens another workspace beneath the menu. One that can't be loaded is tried again, or left for the menu. */
export const useSwitchWorkspace = (navigation: DrawerContentComponentProps['navigation']) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const roleType = useSelector(selectRole)
  const [hasFailed, setFailed] = useState(false)

  const switchTo = async (organization: {uuid: string; name: string}) => {
    try {
      await switchOrg({dispatch, roleType, navigation})(organization, false)
      // Reached only once the switch has resolved, so during a retry the flag stays true until
      // that retry succeeds.
      setFailed(false)
    } catch (error) {
      // Meanwhile yet another one was opened, or somebody has logged out.
      if (isViolatedInvariantError(error)) return
      setFailed(true)
      const backToMenu = {
        text: translate('GENERIC_CANCEL'),
        style: 'cancel' as const,
        onPress: () => navigation.openDrawer(),
      }
      const tryAgain = {
        text: translate('SHARE_FORM_LOAD_ERROR_BUTTON'),
        // Runs the whole switch again with the same organization, so another failure brings the
        // dialog back.
        onPress: () => switchTo(organization),
      }
      const title = translate('GENERIC_ERROR_TRY_AGAIN')
      alertService({title, message: organization.name, buttons: [backToMenu, tryAgain]}, dispatch)
    }
  }
  return {switchTo, hasFailed}
}

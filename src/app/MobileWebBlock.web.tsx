/*
 * Shows a greeting and the way to the app, with logging out in the header's place for going back.
 * Builds for a phone take the `.native` file of the same name instead, so both must export
 * `MobileWebBlock`.
 */
import {StyleSheet} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import mark from '@/_assets/images/mark.svg'
import {leave} from '@/backend/session/logout'
import {FormView} from '@/components/form-view'
import {TitleStyle} from '@/components/form-view/Title'
import {GoNativeBlock} from '@/components/GoNativeBlock'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {selectUserInfo} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'

/** Tells representatives in a phone's browser that the app is made for them. */
export function MobileWebBlock({navigation}: ScreenProps) {
  const translate = useTranslate()
  const dispatch = useDispatch<Dispatch>()
  // Undefined while the store holds no user, as it may be once the session is cleared, so the
  // title must bear a missing name.
  const name = useSelector(selectUserInfo)?.firstName

  return (
    <FormView>
      <FormView.Header
        leftTitle={translate('GENERIC_LOGOUT')}
        onBack={() => leave({dispatch, navigation})}
      />
      <FormView.ScrollContent>
        <Picture source={mark} style={styles.mark} />
        <SensitiveText role="heading" style={[TitleStyle.title, styles.title]}>
          {translate('MOBILE_WEB_BLOCK_TITLE', {name})}
        </SensitiveText>
        <GoNativeBlock />
      </FormView.ScrollContent>
    </FormView>
  )
}

/**
 * `title` comes after the shared title style in the list above, so its centring wins over any
 * alignment set there.
 */
const styles = StyleSheet.create({
  mark: {width: 80, height: 80, marginTop: 40, alignSelf: 'center'},
  title: {textAlign: 'center'},
})

import {StyleSheet, View} from 'react-native'

import patient from '@/_assets/images/role-patient.svg'
import professional from '@/_assets/images/role-professional.svg'
import {FieldNotes} from '@/components/form-view/FieldNotes'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {RoleRow} from './RoleRow'
import {StepForm} from './StepForm'
import {useSelectRole} from './useSelectRole'

const rows = [
  {
    role: 'ORGANIZATION_REPRESENTATIVE',
    picture: professional,
    textKey: 'LOGIN_SELECT_ROLE_SCREEN_REPRESENTATIVE',
  },
  {
    role: 'ORGANIZATION_INDIVIDUAL',
    picture: patient,
    textKey: 'LOGIN_SELECT_ROLE_SCREEN_INDIVIDUAL',
  },
] as const

export function SelectRole(props: ScreenProps) {
  const {selectedRole, isLoading, hasError, onSelect, onSubmit, onBack} = useSelectRole(props)
  const translate = useTranslate()
  const title = translate('LOGIN_SELECT_ROLE_SCREEN_HEADER')

  return (
    <StepForm
      title={title}
      description={translate('LOGIN_SELECT_ROLE_SCREEN_MESSAGE')}
      leaveText={translate('GENERIC_LOGOUT')}
      onLeave={onBack}
      submitText={translate('GENERIC_NEXT')}
      canSubmit={Boolean(selectedRole) && !isLoading}
      onSubmit={onSubmit}
      isLoading={isLoading}
    >
      <View role="radiogroup" aria-label={title} style={styles.rows}>
        {rows.map(({role, picture, textKey}) => (
          <RoleRow
            key={role}
            picture={picture}
            text={translate(textKey)}
            isSelected={role === selectedRole}
            onPress={() => onSelect(role)}
          />
        ))}
        <FieldNotes error={hasError ? translate('GENERIC_ERROR_TRY_AGAIN') : undefined} />
      </View>
    </StepForm>
  )
}

const styles = StyleSheet.create({
  rows: {gap: 12, marginTop: 32, marginHorizontal: SideMargin},
})

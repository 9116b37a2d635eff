import {StyleSheet} from 'react-native'

import {createCaseNote} from '@/backend/care/case-notes'
import {TextPage, TextPageField} from '@/care/TextPage'
import {AboveKeyboard} from '@/components/AboveKeyboard'
import {Header, ThemedBackIcon} from '@/components/Header'
import {errorBanner} from '@/components/overlays/Banners'
import {useForm} from '@/components/useForm'
import {assertNonNull} from '@/core/assert'
import {SYSTEM_MESSAGE_CASE_NOTES_ERROR} from '@/core/settings/system-message-keys'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_CASE_NOTES} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useNotedPatient} from './useNotedPatient'

/** A new note on a patient. */
export function CaseNotesEdit({navigation}: ScreenProps) {
  const translate = useTranslate()
  const {patient, name} = useNotedPatient()
  const {words, write, isBusy, submit} = useForm({
    what: 'note',
    question: 'usual',
    individualId: patient?.individualId,
    initial: '',
    keepsEarlier: true,
    failureKey: SYSTEM_MESSAGE_CASE_NOTES_ERROR,
    title: 'CASE_NOTES_NEW_NOTE',
    send: (content, wish) => createCaseNote(assertNonNull(patient), content, wish),
    onDone: () => navigation.navigate(REPRESENTATIVES_CASE_NOTES),
  })

  return (
    <AboveKeyboard style={styles.screen}>
      <Header
        title={translate('CASE_NOTES_NEW_NOTE')}
        subTitle={name}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
        rightTitle={translate('GENERIC_DONE')}
        rightDisabled={!words.trim() || isBusy}
        rightOnPress={submit}
      />
      <TextPage isBusy={isBusy} banners={[errorBanner(SYSTEM_MESSAGE_CASE_NOTES_ERROR)]}>
        <TextPageField
          autofocus
          placeholder={translate('CASE_NOTES_WRITE_YOUR_NOTE')}
          value={words}
          onChangeText={write}
          editable={!isBusy}
        />
      </TextPage>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: DravonelWhite}})

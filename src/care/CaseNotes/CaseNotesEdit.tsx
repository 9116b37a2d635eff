import {StyleSheet} from 'react-native'

import {createCaseNote} from '@/backend/care/case-notes'
import {TextPage, TextPageField} from '@/care/TextPage'
import {AboveKeyboard} from '@/components/AboveKeyboard'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {errorBanner} from '@/components/overlays/Banners'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useDraft} from '@/components/useDraft'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_CASE_NOTES_ERROR} from '@/core/settings/system-message-keys'
import {DravonelWhite} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_CASE_NOTES} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useNotedPatient} from './useNotedPatient'

/** A new note on a patient. What was begun is there again after a wrong press of "Back". */
export function CaseNotesEdit({navigation}: ScreenProps) {
  const attempt = useAttempt()
  const translate = useTranslate()
  const {patient, name} = useNotedPatient()
  const [content, setContent] = useDraft({what: 'note', about: patient?.individualId}, '')
  const [isSaving, runOnce] = useBusy()

  const save = () =>
    attempt(SYSTEM_MESSAGE_CASE_NOTES_ERROR, async () => {
      if (!patient) return
      await createCaseNote(patient, content)
      setContent('')
      if (navigation.isFocused()) navigation.navigate(REPRESENTATIVES_CASE_NOTES)
    })

  return (
    <AboveKeyboard style={styles.screen}>
      <LoadingModal loading={isSaving} />
      <Header
        title={translate('CASE_NOTES_NEW_NOTE')}
        subTitle={name}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
        rightTitle={translate('GENERIC_DONE')}
        rightDisabled={!content.trim()}
        rightOnPress={() => runOnce(save)}
      />
      <TextPage banners={[errorBanner(SYSTEM_MESSAGE_CASE_NOTES_ERROR)]}>
        <TextPageField
          autofocus
          placeholder={translate('CASE_NOTES_WRITE_YOUR_NOTE')}
          value={content}
          onChangeText={setContent}
          editable={!isSaving}
        />
      </TextPage>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: DravonelWhite}})

import {useEffect, useState} from 'react'
import {View} from 'react-native'

import type {CaseNote} from '@/api-clients/organizations/OrganizationIndividualCaseNotesApi'
import {deleteCaseNote, getCaseNote} from '@/backend/care/case-notes'
import {TextColumn, TextPage} from '@/care/TextPage'
import {Touchable} from '@/components/controls/Touchable'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {errorBanner} from '@/components/overlays/Banners'
import {useAttempt} from '@/components/overlays/useAttempt'
import {SensitiveText} from '@/components/SensitiveText'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_CASE_NOTES_ERROR} from '@/core/settings/system-message-keys'
import {DATE_FORMAT_LOCAL, formatDate} from '@/core/text/dates'
import {DravonelBlack, DravonelWhite, GraphiteGrey, RedStrong} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText, ButtonText, NoteText, StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {
  REPRESENTATIVES_CASE_NOTES,
  type REPRESENTATIVES_CASE_NOTES_PREVIEW,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {truncateCreatorName} from './note-texts'
import {useNotedPatient} from './useNotedPatient'

/** One note, whole. */
export function CaseNotesPreview({
  navigation,
  route,
}: ScreenProps<typeof REPRESENTATIVES_CASE_NOTES_PREVIEW>) {
  const translate = useTranslate()
  const styles = useStyles()
  const {patient, name} = useNotedPatient()
  const {caseNoteId} = route.params ?? {}
  const {individualId} = patient ?? {}
  const attempt = useAttempt({individualId, title: 'CASE_NOTES_A_NOTE', thing: caseNoteId})
  const isHere = useIsHere()
  const [note, setNote] = useState<CaseNote>()
  const [hasFailed, setFailed] = useState(false)
  const [isDeleting, runOnce] = useBusy()

  const load = async () => {
    if (!patient || !caseNoteId) return
    const found = await getCaseNote(patient, caseNoteId).catch(() => undefined)
    setNote(found)
    setFailed(!found)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: a note never changes
  useEffect(() => {
    load()
  }, [])

  const remove = () =>
    attempt(SYSTEM_MESSAGE_CASE_NOTES_ERROR, async () => {
      if (!patient || !caseNoteId) return
      await deleteCaseNote(patient, caseNoteId)
      if (isHere()) navigation.navigate(REPRESENTATIVES_CASE_NOTES)
    })

  return (
    <View style={styles.screen}>
      <Header
        title={translate('CASE_NOTES_A_NOTE')}
        subTitle={name}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
      />
      {hasFailed && <TryAgain load={load} />}
      {!note && !hasFailed && <LoadingSpinner />}
      {note && (
        <TextPage isBusy={isDeleting} banners={[errorBanner(SYSTEM_MESSAGE_CASE_NOTES_ERROR)]}>
          <View style={styles.note}>
            <View style={styles.facts}>
              <SensitiveText style={styles.author}>
                {truncateCreatorName(note.createdBy)}
              </SensitiveText>
              <SensitiveText style={styles.time}>
                {note.createdAt && formatDate(note.createdAt, DATE_FORMAT_LOCAL)}
              </SensitiveText>
              <Touchable onPress={() => runOnce(remove)} style={styles.delete}>
                <SensitiveText style={styles.deleteText}>
                  {translate('GENERIC_DELETE')}
                </SensitiveText>
              </Touchable>
            </View>
            <SensitiveText selectable style={styles.content}>
              {note.content}
            </SensitiveText>
          </View>
        </TextPage>
      )}
    </View>
  )
}

const useStyles = themedStyles(() => ({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  note: {...TextColumn, gap: 12, paddingTop: 16, paddingHorizontal: SideMargin},
  facts: {flexDirection: 'row', alignItems: 'center', gap: 10},
  author: {...StrongText, color: DravonelBlack},
  time: {flex: 1, ...NoteText, color: GraphiteGrey},
  delete: {minHeight: 44, justifyContent: 'center', marginRight: -8, paddingHorizontal: 8},
  deleteText: {...ButtonText, color: RedStrong},
  content: {...BodyText, color: DravonelBlack},
}))

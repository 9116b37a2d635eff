/*
 * Draws the list of notes on one patient, with a button for a new note above it. useCaseNotes
 * supplies the data and the handlers, and this component only decides what to show. Until there
 * are notes, the place of the rows is taken by a spinner, an offer to try again or a line saying
 * that there are none.
 */
import {useIsFocused} from '@react-navigation/native'
import Eye from 'lucide-react-native/icons/eye'
import {useRef} from 'react'
import {FlatList, View} from 'react-native'

import type {CaseNote} from '@/api-clients/organizations/OrganizationIndividualCaseNotesApi'
import {Button} from '@/components/controls/Button'
import {Icon} from '@/components/controls/Icon'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {useReturningFocus} from '@/navigation/useReturningFocus'
import {useStyles} from './CaseNotesStyle'
import {NoteRow} from './NoteRow'
import {useCaseNotes} from './useCaseNotes'

/** What colleagues have noted on a patient, for themselves. */
export function CaseNotes(props: ScreenProps) {
  const translate = useTranslate()
  const styles = useStyles()
  const {name, notes, hasFailed, load, onNew, onOpen} = useCaseNotes(props)
  const screen = useRef<View>(null)
  useReturningFocus(screen, useIsFocused(), true)

  // The order of the checks counts. After a failed first load the notes may be missing as well,
  // and asking for them first would leave the spinner turning for good.
  const empty = () => {
    // An empty list would say that nobody has noted anything.
    if (hasFailed) return <TryAgain load={load} />
    // Missing notes mean that no answer has come yet; an empty array is an answer and leads to the
    // text below.
    if (!notes) return <LoadingSpinner />
    return <SensitiveText style={styles.empty}>{translate('CASE_NOTES_NO_NOTES')}</SensitiveText>
  }

  // The result of empty() is shown only while the list has no rows, so notes already loaded stay
  // in sight if a later load fails. The list's head is drawn in every state, which keeps the
  // button for a new note within reach during loading and after a failure.
  return (
    <View ref={screen} style={styles.screen}>
      <Header
        title={translate('CASE_NOTES_TITLE')}
        subTitle={name}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(props.navigation)}
      />
      <FlatList
        data={notes}
        keyExtractor={({caseNoteId}: CaseNote) => `note-${caseNoteId}`}
        renderItem={({item}) => <NoteRow note={item} onPress={onOpen} />}
        initialNumToRender={8}
        maxToRenderPerBatch={20}
        keyboardDismissMode="on-drag"
        style={styles.list}
        contentContainerStyle={styles.column}
        ListHeaderComponent={
          <View style={styles.head}>
            <View style={styles.button}>
              <Button
                text={translate('CASE_NOTES_NEW_NOTE')}
                buttonStyle="primary-color"
                size="medium"
                wideButton
                onPress={onNew}
              />
            </View>
            <View style={styles.privacy}>
              <Icon of={Eye} size={16} />
              <SensitiveText style={styles.grey}>
                {translate('CASE_NOTES_PRIVACY_NOTE')}
              </SensitiveText>
            </View>
          </View>
        }
        ListEmptyComponent={empty()}
      />
    </View>
  )
}

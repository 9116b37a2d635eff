/*
 * Shows a patient's form with the answers and offers it as a PDF. The hook loads the form, holds
 * the contact and runs the export, and the screen draws what it gives back: FormLoading, with the
 * failure flag and the refresh, until a form is there, then the answers. The banner listens for
 * the same message key that the hook hands to its attempt at the export, so the two must change
 * together.
 */
import {StyleSheet, View} from 'react-native'
import type {IndividualForm} from '@/api-clients/forms'
import {toProgress} from '@/backend/care/forms/progress'
import {FormLoading} from '@/care/FormLoading'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {AnsweredQuestion} from '@/components/questionnaire/AnsweredQuestion'
import {FormList} from '@/components/questionnaire/FormList'
import {FormMessageBubble} from '@/components/questionnaire/FormMessageBubble'
import {getItemsToRender, TYPE} from '@/components/questionnaire/form-items'
import {SYSTEM_MESSAGE_EXPORT_PDF_ERROR} from '@/core/settings/system-message-keys'
import {nameToTitleCase} from '@/core/text/person-names'
import {LightGrey} from '@/core/theme/colors'
import {PageColumn} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_FORM} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useRepresentativeForm} from './useRepresentativeForm'

/** What a patient has answered, for the clinic to read and to keep. */
export function RepresentativeForm({navigation, route}: ScreenProps<typeof REPRESENTATIVES_FORM>) {
  const translate = useTranslate()
  const {contact, form, hasFailed, refresh, isFetchingPDF, handleExport} = useRepresentativeForm({
    route,
  })
  // The export title is passed once there is a form to export. The handler is passed from the
  // start, which is why the export itself checks for a form again.
  return (
    <View style={styles.screen}>
      <Header
        title={nameToTitleCase(contact?.firstName, contact?.lastName)}
        subTitle={form?.formTitle}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
        rightTitle={form && translate('GENERIC_EXPORT')}
        rightOnPress={handleExport}
      />
      <Banners items={[errorBanner(SYSTEM_MESSAGE_EXPORT_PDF_ERROR)]} />
      <LoadingModal loading={isFetchingPDF} />
      <View style={styles.column}>
        {form ? <Answers form={form} /> : <FormLoading hasFailed={hasFailed} refresh={refresh} />}
      </View>
    </View>
  )
}

/**
 * Labels for the items that are not questions. Answers looks them up by item type, so a further
 * type needs an entry here or a branch of its own there.
 */
const labels = {
  [TYPE.INTRO]: 'FORM_MESSAGE_BUBBLE_INTRODUCTION_LABEL',
  [TYPE.EPILOGUE]: 'FORM_MESSAGE_BUBBLE_EPILOGUE_TITLE',
} as const

/**
 * Derives the progress from the form, makes the list's items from both, and draws each by its
 * type. A question gets its answer along with the form's number of questions; what is left,
 * introduction and epilogue, becomes an outgoing bubble with its label as the status.
 */
function Answers({form}: {form: IndividualForm}) {
  const translate = useTranslate()
  return (
    <FormList
      items={getItemsToRender(form, toProgress(form))}
      renderItem={item =>
        item.type === TYPE.QUESTION ? (
          <AnsweredQuestion {...item} numberOfQuestions={form.numberOfQuestions} />
        ) : (
          <FormMessageBubble outgoing text={item.text} status={translate(labels[item.type])} />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: {...PageColumn, flex: 1},
})

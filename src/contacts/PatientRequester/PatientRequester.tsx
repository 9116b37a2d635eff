/*
 * Draws the screen where a request to become a patient is read and then confirmed or rejected.
 * State and actions come from usePatientRequester, and the component decides only which parts are
 * visible. An empty request id means there is nothing to show yet, which hides the greeting, the
 * answers and both buttons. The error banners and the loading modal stand outside that condition,
 * so they work with or without a request.
 */
import {ScrollView, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {AnsweredQuestion} from '@/components/questionnaire/AnsweredQuestion'
import {FormBadge} from '@/components/questionnaire/FormBadge'
import {FormMessageBubble} from '@/components/questionnaire/FormMessageBubble'
import {SensitiveText} from '@/components/SensitiveText'
import {SafeAreaFoot} from '@/components/safe-area'
import {
  SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR,
  SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useStyles} from './PatientRequesterStyle'
import {usePatientRequester} from './usePatientRequester'

/** What somebody has answered who asks to become a patient, and the decision. */
export function PatientRequester({navigation}: ScreenProps) {
  // What remains in loading is hasFailed and load, the pair that the retry part needs.
  const {request, title, organization, isLoading, onConfirm, onReject, onBack, ...loading} =
    usePatientRequester(navigation)
  const translate = useTranslate()
  const styles = useStyles()
  // Taken apart without a check, so the store must hold a request object from the first render on,
  // with an empty id as long as none has arrived.
  const {id, nin, phoneNumber, introduction, form, numberOfQuestions} = request

  // The header's title is tied to the id as well, so a name made from an empty request isn't
  // displayed. The subtitle prefers nin and falls back to the phone number. The retry part and the
  // request are tested separately: if a fetch fails while a request is held, both appear. Each
  // question's number is its React key and must therefore be unique within the form.
  return (
    <View style={styles.screen}>
      <Header
        title={id && title}
        subTitle={nin || phoneNumber}
        titleCentered={false}
        leftIcon={ThemedBackIcon}
        leftOnPress={onBack}
      />
      <Banners
        items={[
          errorBanner(SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR, 'SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR'),
          errorBanner(
            SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR,
            'SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR',
          ),
        ]}
      />
      <View style={styles.column}>
        {loading.hasFailed && (
          <View style={styles.middle}>
            <TryAgain load={loading.load} />
          </View>
        )}
        {id !== '' && (
          <>
            <SensitiveText style={styles.greeting}>
              {translate('REQUESTER_PATIENT_GREETING', {title, organization})}
            </SensitiveText>
            <ScrollView style={styles.answers} contentContainerStyle={styles.answersContent}>
              <FormMessageBubble
                iconContent={<FormBadge sign="form" />}
                text={introduction}
                status={translate('FORM_MESSAGE_BUBBLE_INTRODUCTION_LABEL')}
              />
              {form.map(question => (
                <AnsweredQuestion
                  key={question.questionNumber}
                  {...question}
                  numberOfQuestions={numberOfQuestions}
                />
              ))}
            </ScrollView>
            <View style={styles.bar}>
              <View style={styles.button}>
                <Button
                  text={translate('REQUESTER_PACIENT_CONFIRM_BUTTON')}
                  buttonStyle="primary-color"
                  size="large"
                  wideButton
                  onPress={onConfirm}
                />
              </View>
              <View style={styles.button}>
                <Button
                  text={translate('REQUESTER_PACIENT_REJECT_BUTTON')}
                  buttonStyle="secondary-color"
                  size="large"
                  wideButton
                  onPress={onReject}
                />
              </View>
            </View>
            <SafeAreaFoot room={14} />
          </>
        )}
      </View>
      <LoadingModal loading={isLoading} />
    </View>
  )
}

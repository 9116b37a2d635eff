/*
 * Shows a modal with two steps, a list of care plans and the fields of the one chosen. Which step
 * is open depends on whether the hook returns a template: choosing a row sets it, and the back
 * button calls the same function without a plan to clear it. The hook holds what is typed and
 * decides which fields are shown and whether sharing is allowed, so the components here keep no
 * state of their own.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {ScrollView} from 'react-native'

import {ChoiceList} from '@/care/choices/ChoiceList'
import {FormView} from '@/components/form-view'
import {ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {FirstStep, Modal, ModalHeader, Subtitle} from '@/components/Modal'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {SYSTEM_MESSAGE_START_CARE_PLAN_ERROR} from '@/core/settings/system-message-keys'
import {GraphiteGrey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {useStartCarePlan} from './useStartCarePlan'

/** Starts one of the clinic's care plans for the patient of the open conversation. */
export function StartCarePlan({onClose}: {onClose: () => void}) {
  const translate = useTranslate()
  return (
    <Modal label={translate('START_CARE_PLAN_TITLE')} onClose={onClose} closeOnSwipe={false}>
      <Steps />
    </Modal>
  )
}

/**
 * Kept apart from the modal so that the hook, which asks for the modal's close function, runs
 * below it in the tree.
 */
function Steps() {
  const translate = useTranslate()
  const styles = useStyles()
  // What is left in plan is read by name further down, mostly by the header and the two fields.
  const {template, choose, isWrong, isSharing, ...plan} = useStartCarePlan()

  // Missing bounds count as 0, as they do in isValidOffset, so the limits named in the placeholder
  // and the error are the ones the check uses. For a plan from -7 to 30, both texts receive these
  // two numbers.
  const {maxOffset = 0, maxNegativeOffset = 0} = template ?? {}
  const bounds = {maxOffset, maxNegativeOffset}
  // The date field and the days field never appear together, because hasDays is false for a plan
  // with a custom date. The error text is handed over when isWrong is set, which an untouched
  // field never causes.
  return (
    <>
      <LoadingModal loading={isSharing} />
      {template ? (
        <ModalHeader
          leftIcon={ThemedBackIcon}
          leftOnPress={() => choose()}
          rightTitle={translate('START_CARE_PLAN_SHARE_BUTTON_TEXT')}
          rightDisabled={!plan.canShare}
          rightOnPress={plan.share}
        />
      ) : (
        <ModalHeader key="list" title={translate('START_CARE_PLAN_TITLE')} />
      )}
      <Banners
        individualId={plan.individualId}
        items={[
          errorBanner(SYSTEM_MESSAGE_START_CARE_PLAN_ERROR, 'SYSTEM_MESSAGE_START_CARE_PLAN_ERROR'),
        ]}
      />
      <FirstStep isOpen={!template}>
        <ChoiceList
          choices={plan.choices}
          texts="START_CARE_PLAN"
          toRow={({id, title}) => ({id, title})}
          rowIcon={ChevronRight}
          onChoose={choose}
          onTryAgain={plan.load}
        />
      </FirstStep>
      {template && (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
          <Subtitle text={template.title} />
          <SensitiveText style={styles.prologue}>{template.prologue}</SensitiveText>
          {plan.hasDate && (
            <FormView.DateInput
              label={template.customDateLabel}
              mode="date"
              value={plan.date}
              onChangeDate={plan.onChangeDate}
            />
          )}
          {plan.hasDays && (
            <FormView.NumberInput
              autofocus
              label={translate('START_CARE_PLAN_DAYS_INTO_PLAN_LABEL')}
              placeholder={translate('START_CARE_PLAN_DAYS_INTO_PLAN_PLACEHOLDER', bounds)}
              error={
                isWrong ? translate('START_CARE_PLAN_DAYS_INTO_PLAN_ERROR', bounds) : undefined
              }
              value={plan.days}
              onChangeText={plan.setDays}
            />
          )}
        </ScrollView>
      )}
    </>
  )
}

/**
 * The colour follows the spread text style, since the later key wins.
 */
const useStyles = themedStyles(() => ({
  form: {alignSelf: 'center', width: '100%', maxWidth: 520, paddingBottom: 40},
  prologue: {marginTop: 8, marginHorizontal: SideMargin, ...BodyText, color: GraphiteGrey},
}))

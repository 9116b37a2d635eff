/*
 * Shows the patient's scheduled messages and care plans as cards. usePlans brings both lists, the
 * state of loading and the handlers for editing and removing. The messages' section vanishes when
 * there are none, while the care plans keep their heading, which then stands above the empty note
 * or the offer to try again.
 */
import {View} from 'react-native'

import {TryAgain} from '@/components/loading/TryAgain'
import {RowCard, RowEmpty} from '@/components/rows'
import {useTranslate} from '@/core/translate'
import {ContactInfoSection} from './ContactInfoSection'
import {PatientInfoStyle as styles} from './PatientInfoStyle'
import {type Props, usePlans} from './usePlans'

/** What the patient will be sent: scheduled messages, and care plans that run. */
export function Plans(props: Props) {
  const translate = useTranslate()
  const {messages, carePlans, hasLoaded, hasFailed, load, ...plans} = usePlans(props)
  // The empty note waits for hasLoaded, because an empty list before that doesn't mean the patient
  // has no plans. After a failure the same load is offered again, below any plans already listed.
  // Each plan is spread into its card before isLast and the delete handler, so these win over
  // fields of the same name.
  return (
    <>
      {messages.length > 0 && (
        <ContactInfoSection sectionName={translate('CONTACT_INFO_SCHEDULED_MESSAGES_SECTION_NAME')}>
          <View style={styles.cards}>
            {messages.map(({scheduleId, scheduledTimestamp, message}) => (
              <RowCard
                key={scheduleId}
                isLast
                title={scheduledTimestamp}
                description={message}
                maxLines={2}
                onEdit={() => plans.onEditScheduledMessage(scheduleId)}
                onEditButtonName={translate('CONTACT_INFO_SCHEDULE_MESSAGE_LIST_ITEM_EDIT')}
              />
            ))}
          </View>
        </ContactInfoSection>
      )}

      <ContactInfoSection sectionName={translate('CARE_PLAN_INFO_VIEW_SECTION_NAME')}>
        <View style={styles.cards}>
          {carePlans.map(plan => (
            <RowCard
              key={plan.id}
              {...plan}
              isLast
              onDelete={() => plans.onRemoveCarePlan(plan)}
              onDeleteButtonName={translate('CARE_PLAN_ITEM_DELETE_BUTTON')}
            />
          ))}
        </View>
        {hasLoaded && carePlans.length === 0 && (
          <View style={styles.inset}>
            <RowEmpty message={translate('CARE_PLAN_EMPTY_STATE_MESSAGE')} />
          </View>
        )}
        {hasFailed && <TryAgain load={load} />}
      </ContactInfoSection>
    </>
  )
}

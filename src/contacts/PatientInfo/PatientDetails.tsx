import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Copy from 'lucide-react-native/icons/copy'
import FileInput from 'lucide-react-native/icons/file-input'
import IdCard from 'lucide-react-native/icons/id-card'
import Mail from 'lucide-react-native/icons/mail'
import Phone from 'lucide-react-native/icons/phone'
import Trash from 'lucide-react-native/icons/trash'
import UserPen from 'lucide-react-native/icons/user-pen'
import type {ReactNode} from 'react'
import {ScrollView, View} from 'react-native'

import {ContactItem, ContactItemStyle} from '@/components/contact-item'
import {InlineTagField} from '@/components/form-view/InlineTagField'
import {TryAgain} from '@/components/loading/TryAgain'
import {Initials} from '@/components/pictures/Initials'
import {RowCard, RowEmpty} from '@/components/rows'
import {SensitiveText} from '@/components/SensitiveText'
import {isWeb} from '@/core/device/platform'
import {formatFullNin} from '@/core/text/nin'
import {getContactName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {AddContactItem} from '../AddContactItem'
import {InfoRow} from './InfoRow'
import {PatientInfoStyle as styles} from './PatientInfoStyle'
import {type Props, usePatientDetails} from './usePatientDetails'

const ContactInfoSection = ({
  sectionName,
  children,
}: {
  sectionName: string
  children: ReactNode
}) => (
  <>
    <SensitiveText role="heading" style={styles.heading}>
      {sectionName}
    </SensitiveText>
    {children}
  </>
)

export function PatientDetails(props: Props) {
  const {nin, phoneNumber, email, zuvoTeam, signedIn} = props.contact
  const patient = usePatientDetails(props)
  const {representatives, carePlans, messages, hasLoaded, hasFailed} = patient
  const translate = useTranslate()
  const {initials, fullName} = getContactName({...props.contact, translate})
  // In the browser a press copies; phones offer more.
  const endIcon = isWeb ? Copy : ChevronRight

  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={styles.column}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      <View style={styles.name}>
        <Initials text={initials} large isNewcomer={!signedIn} />
        <SensitiveText role="heading" style={styles.fullName}>
          {fullName}
        </SensitiveText>
        {representatives.length === 0 && (
          <SensitiveText style={[ContactItemStyle.unassigned, styles.unassigned]}>
            {translate('CONTACT_LIST_UNASSIGNED')}
          </SensitiveText>
        )}
      </View>
      {nin && (
        <InfoRow
          icon={IdCard}
          label={translate('ADD_PATIENT_ROW_TITLE_NIN')}
          text={formatFullNin(nin)}
          endIcon={Copy}
          onPress={patient.onCopyNin}
        />
      )}
      {phoneNumber && (
        <InfoRow
          icon={Phone}
          label={translate('ADD_PATIENT_ROW_TITLE_PHONE_NUMBER')}
          text={phoneNumber}
          endIcon={endIcon}
          onPress={patient.onPhoneNumberPressed}
        />
      )}
      {email && (
        <InfoRow
          icon={Mail}
          label={translate('ADD_PATIENT_ROW_TITLE_EMAIL')}
          text={email}
          endIcon={endIcon}
          onPress={patient.onEmailAddressPressed}
        />
      )}
      <InfoRow
        icon={FileInput}
        text={translate('EXPORT_PDF_CONVERSATION')}
        onPress={patient.onExportConversation}
      />

      <ContactInfoSection sectionName={translate('CONTACT_INFO_ASSIGNED_TO')}>
        <AddContactItem
          icon={UserPen}
          label={translate('CONTACT_INFO_ASSIGN_EDIT')}
          handlePress={patient.assignRepresentatives}
        />
        {representatives.map(representative => (
          <View key={representative.id} style={styles.line}>
            <ContactItem contact={representative} />
          </View>
        ))}
      </ContactInfoSection>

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
                onEdit={() => patient.onEditScheduledMessage(scheduleId)}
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
              onDelete={() => patient.onRemoveCarePlan(plan)}
              onDeleteButtonName={translate('CARE_PLAN_ITEM_DELETE_BUTTON')}
            />
          ))}
        </View>
        {hasLoaded && carePlans.length === 0 && (
          <View style={styles.inset}>
            <RowEmpty message={translate('CARE_PLAN_EMPTY_STATE_MESSAGE')} />
          </View>
        )}
        {hasFailed && <TryAgain load={patient.load} />}
      </ContactInfoSection>

      <ContactInfoSection sectionName={translate('GENERIC_TAGS')}>
        <View style={styles.inset}>
          <InlineTagField
            label={translate('GENERIC_TAGS')}
            initialTags={patient.tags}
            takesEmptyList
            onChange={patient.onChangeTags}
          />
        </View>
      </ContactInfoSection>

      {!zuvoTeam && (
        <View style={styles.end}>
          <InfoRow
            icon={Trash}
            text={translate('DEACTIVATE_USER_ACTION_NAME', patient.workspace)}
            destructive
            onPress={patient.onDeactivateUser}
          />
        </View>
      )}
    </ScrollView>
  )
}

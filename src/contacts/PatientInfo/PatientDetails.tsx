/*
 * Lays out one contact in a scrolling column, from name and ways to reach them down to plans, tags
 * and deactivation. usePatientActions turns the props into ids, names and handlers, and the ids go
 * on to useTags and Plans so that these work on the same patient. The busy runner comes from the
 * screen above and is passed along, so work started here is covered there.
 */
import FileInput from 'lucide-react-native/icons/file-input'
import Trash from 'lucide-react-native/icons/trash'
import {ScrollView, View} from 'react-native'

import {ContactItemStyle} from '@/components/contacts'
import {InlineTagField} from '@/components/form-view/InlineTagField'
import {Initials} from '@/components/pictures/Initials'
import {SensitiveText} from '@/components/SensitiveText'
import {getContactName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES} from '@/navigation/route-names'
import {AssignedColleagues} from './AssignedColleagues'
import {ContactInfoSection} from './ContactInfoSection'
import {InfoRow} from './InfoRow'
import {PatientInfoStyle as styles} from './PatientInfoStyle'
import {Plans} from './Plans'
import {type Props, usePatientActions} from './usePatientActions'
import {useTags} from './useTags'
import {WaysToReach} from './WaysToReach'

export function PatientDetails(props: Props) {
  const {contact, navigation, run} = props
  const translate = useTranslate()
  // Here patient is just the pair of organization and individual ids; the person's data stays in
  // contact. The handlers left in actions ask their question first and do the work after a yes.
  const {patient, fullName, workspaceName, ...actions} = usePatientActions(props)
  // The field below may hand back an empty list, so removing the last tag is a change like the
  // others.
  const {tags, onChangeTags} = useTags(patient, contact.tags)
  // Used for the heading and the initials. The fullName above comes from another helper and is
  // meant for Plans, so a change to one doesn't change the other.
  const shown = getContactName({...contact, translate})

  // With taps handled this way a row reacts to the first press even while the tag field has the
  // keyboard open. A missing list of assigned people counts as unassigned, just like an empty one.
  // The deactivation row is left out for a contact with zuvoTeam set.
  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={styles.column}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.name}>
        <Initials text={shown.initials} large isNewcomer={!contact.signedIn} />
        <SensitiveText role="heading" style={styles.fullName}>
          {shown.fullName}
        </SensitiveText>
        {!contact.assignedReps?.length && (
          <SensitiveText style={[ContactItemStyle.unassigned, styles.unassigned]}>
            {translate('CONTACT_LIST_UNASSIGNED')}
          </SensitiveText>
        )}
      </View>
      <WaysToReach contact={contact} />
      <InfoRow
        icon={FileInput}
        text={translate('EXPORT_PDF_CONVERSATION')}
        onPress={actions.onExportConversation}
      />
      <AssignedColleagues
        contact={contact}
        onEdit={() => navigation.navigate(REPRESENTATIVES_PATIENT_ASSIGNED_REPRESENTATIVES)}
      />
      <Plans {...{patient, fullName, navigation, run}} />
      <ContactInfoSection sectionName={translate('GENERIC_TAGS')}>
        <View style={styles.inset}>
          <InlineTagField
            label={translate('GENERIC_TAGS')}
            initialTags={tags}
            takesEmptyList
            onChange={onChangeTags}
          />
        </View>
      </ContactInfoSection>
      {!contact.zuvoTeam && (
        <View style={styles.end}>
          <InfoRow
            icon={Trash}
            text={translate('DEACTIVATE_USER_ACTION_NAME', {workspaceName})}
            destructive
            onPress={actions.onDeactivateUser}
          />
        </View>
      )}
    </ScrollView>
  )
}

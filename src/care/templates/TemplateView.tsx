/*
 * Renders a filled-in template as a page: title, clinic, a box about the patient, rows for the
 * fields, and the text as Markdown. toTemplateContent sorts the template into these parts, and
 * this component decides on order, signs and what to leave out. Name and phone number come from
 * the patient handed in, the clinic's name from the organization in the store.
 */
import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'
import type {SharedTemplatedMessage} from '@/api-clients/templates'
import {MarkdownView} from '@/components/markdown/MarkdownView'
import {useMarkdownLinks} from '@/components/markdown/useMarkdownLinks'
import {ScalableImage} from '@/components/pictures/ScalableImage'
import {SensitiveText} from '@/components/SensitiveText'
import {formatOrganizationName} from '@/core/text/organization-name'
import {DravonelBlack, GraphiteGrey, LightGrey, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText, SheetTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {selectOrganization} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import {formatFieldValue, toTemplateContent} from './template-content'
import {NamedRow, StrongRow} from './template-rows'

/**
 * The patient may be partial or left out. The line for the name is shown even then, with nothing
 * after its label, while the lines for nin and phone number disappear.
 */
interface Props {
  template: SharedTemplatedMessage
  patient?: Partial<Contact>
  /** Its links would lead away from what is being written. */
  isPreview?: boolean
}

/** Signs for the fields that bear these names. */
const signs: Record<string, string> = {Duration: '⏱', Participants: '👤', Title: 'ℹ️'}

/** A filled-in template, as the patient reads it. */
export function TemplateView({template, patient = {}, isPreview}: Props) {
  const translate = useTranslate()
  // The organization that is open now, not one named by the template.
  const {name} = useSelector(selectOrganization)
  const links = useMarkdownLinks()
  const content = toTemplateContent(template)
  const {title, dates, location, titleField, testResult, sender, others, body} = content
  // A nin within the template goes first; the patient's own fills in where that is missing or
  // empty.
  const nin = content.nin || patient.nin

  // A single date stands without its name, as the sign says enough; with two, each row begins with
  // its name and a colon, so that they can be told apart. The title field and the others look up
  // their sign by name, so Duration gets ⏱ and a name not listed gets none, while test result and
  // sender have fixed signs. The double negations turn an empty text into false: React Native
  // accepts no bare string within a View, not even where nothing is to be shown.
  return (
    <View style={styles.content}>
      <SensitiveText role="heading" style={styles.title}>
        {title}
      </SensitiveText>
      <SensitiveText style={styles.clinic}>{formatOrganizationName(name, translate)}</SensitiveText>

      <View style={styles.patient}>
        <SensitiveText style={styles.about}>
          {translate('SHARE_TEMPLATE_PREVIEW_PATIENT_NAME')} {patient.firstName} {patient.lastName}
        </SensitiveText>
        {!!nin && (
          <SensitiveText style={styles.about}>
            {translate('GENERIC_NIN')}: {nin}
          </SensitiveText>
        )}
        {!!patient.phoneNumber && (
          <SensitiveText style={styles.about}>
            {translate('GENERIC_PHONE_NUMBER')}: {patient.phoneNumber}
          </SensitiveText>
        )}
      </View>

      {titleField && <NamedRow field={titleField} sign={signs[titleField.name]} />}
      {dates.map(({id, name, dataType, value}) => (
        <StrongRow key={id} sign="📅">
          {dates.length > 1 && `${name}: `}
          {formatFieldValue(dataType, value)}
        </StrongRow>
      ))}
      {!!location && <StrongRow sign="📍">{location}</StrongRow>}
      {testResult && <NamedRow field={testResult} sign="ℹ️" />}
      {sender && <NamedRow field={sender} sign="👤" />}
      {others.length > 0 && <View style={styles.gap} />}
      {others.map(field => (
        <NamedRow key={field.id} field={field} sign={signs[field.name]} />
      ))}

      <View style={styles.divider} />
      {!!body && (
        <View style={isPreview && styles.untouchable}>
          <MarkdownView
            {...links}
            renderMedia={address => (
              <ScalableImage key={address} src={address} style={styles.picture} />
            )}
          >
            {body}
          </MarkdownView>
        </View>
      )}
    </View>
  )
}

/**
 * The page fills a narrow screen and stops at 520: in a parent 1000 wide, 240 stay free on either
 * side. untouchable lies around the Markdown alone, so in a preview neither its links nor its
 * pictures react to a touch, while the page around them can still be scrolled.
 */
const styles = StyleSheet.create({
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 520,
    paddingHorizontal: SideMargin,
    paddingTop: 20,
    paddingBottom: 40,
  },
  title: {...SheetTitle, color: DravonelBlack},
  clinic: {...BodyText, color: GraphiteGrey},
  patient: {
    marginVertical: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: LightGrey,
  },
  about: {fontFamily: 'opensans-italic', fontSize: 15, lineHeight: 22, color: DravonelBlack},
  gap: {height: 8},
  divider: {height: 1, marginVertical: 20, backgroundColor: LightGrey2},
  untouchable: {pointerEvents: 'none'},
  picture: {width: '100%', marginVertical: 8},
})

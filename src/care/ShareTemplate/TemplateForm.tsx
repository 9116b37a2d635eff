/*
 * Draws the step in which a template is filled in: its title, the patient it is for, and one input
 * for each field. It keeps no state. An edit goes out with the id of its field and returns as a
 * changed template, from which everything is drawn anew.
 */
import {ScrollView} from 'react-native'

import type {MessageTemplate} from '@/api-clients/templates'
import {ThemedBackIcon} from '@/components/Header'
import {ModalHeader, Subtitle} from '@/components/Modal'
import {SensitiveText} from '@/components/SensitiveText'
import {formatNameOrNumber} from '@/core/text/person-names'
import {DravonelBlack} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {FieldInput} from './FieldInput'
import {findFirstToWrite} from './prepare-template'

interface Props {
  template: MessageTemplate
  contact: Contact | null
  /**
   * Leaving this out counts as no, and the button to the preview stays disabled.
   */
  canPreview?: boolean
  /**
   * The value is missing when a date field holds no date, so the receiver must cope with
   * undefined.
   */
  onChange: (fieldId: string, value?: string) => void
  backToList: () => void
  preview: () => void
}

/** The template's fields, one below the other. */
export function TemplateForm({
  template,
  contact,
  canPreview,
  onChange,
  backToList,
  preview,
}: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  // Found anew at each render. With the text fields 'Knee', '' and '', the second gets the
  // autofocus flag; after its first letter the flag moves to the third. Dates and lists are passed
  // over, while an optional text that is empty counts too.
  const firstToWrite = findFirstToWrite(template)
  // Taps are "handled" so that a press on a control within the scroll view works while the
  // keyboard is open, instead of being spent on closing it. Without a contact the line for the
  // name stays empty.
  return (
    <>
      <ModalHeader
        leftIcon={ThemedBackIcon}
        leftOnPress={backToList}
        rightTitle={translate('SHARE_TEMPLATE_NEXT_BUTTON_TEXT')}
        rightOnPress={preview}
        rightDisabled={!canPreview}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        <Subtitle text={template.title} />
        <SensitiveText style={styles.recipient}>
          {translate('SHARE_TEMPLATE_FIELD_SHARED_WITH')}
          {'\n'}
          <SensitiveText style={styles.name}>
            {contact && formatNameOrNumber(contact, translate)}
          </SensitiveText>
        </SensitiveText>
        {template.fields.map(field => (
          <FieldInput
            key={field.id}
            field={field}
            autofocus={field.id === firstToWrite?.id}
            onChange={value => onChange(field.id, value)}
          />
        ))}
      </ScrollView>
    </>
  )
}

const useStyles = themedStyles(() => ({
  fields: {alignSelf: 'center', width: '100%', maxWidth: 520, paddingBottom: 59},
  recipient: {paddingHorizontal: SideMargin, ...BodyText, color: DravonelBlack},
  name: {fontFamily: 'opensans-semibold'},
}))

/*
 * Picks the input for one template field by its data type. The value belongs to the caller: an
 * edit goes out through onChange, and the field shows what comes back in its props. A type without
 * a case draws nothing, and the text input alone is told when a required value is missing.
 */
import {useRef} from 'react'

import type {TemplateField} from '@/api-clients/templates'
import {MARKDOWN_BODY} from '@/care/templates/template-content'
import {DateInput} from '@/components/form-view/DateInput'
import {Input} from '@/components/form-view/Input'
import {ListInput} from '@/components/form-view/ListInput'
import {useTranslate} from '@/core/translate'
import {toDate, toOptions} from './prepare-template'

interface Props {
  field: TemplateField
  autofocus?: boolean
  /** Gets no text while a date field holds no date. */
  onChange: (value?: string) => void
}

/** Lets people fill in one field of a template. Some fields only the server fills in. */
export function FieldInput({field, autofocus, onChange}: Props) {
  const translate = useTranslate()
  // An absent value becomes an empty string, so the inputs get text from the start and one check
  // covers both.
  const {name, dataType, fieldName, optional, value = ''} = field
  const label = {label: name, optional, optionalText: translate('SHARE_TEMPLATE_FIELD_OPTIONAL')}
  // Undefined for an optional field, which turns off the error and the room kept for it alike.
  const missing = optional ? undefined : translate('SHARE_TEMPLATE_FIELD_REQUIRED_ERROR')
  const hasBeenEmpty = useRef(false)
  // Once true, this stays true while the field is mounted. Going from '' to 'K', the error goes
  // but its room remains, so the fields below do not jump at the first letter. A field that opens
  // with 'A stiff knee' keeps no room until it is emptied.
  hasBeenEmpty.current ||= !value

  switch (dataType) {
    case 'text':
    case 'documentId':
      return (
        <Input
          {...label}
          autofocus={autofocus}
          multiline={fieldName === MARKDOWN_BODY}
          value={value}
          onChangeText={onChange}
          error={value ? undefined : missing}
          keepsRoomFor={hasBeenEmpty.current ? missing : undefined}
        />
      )
    case 'date':
    case 'dateTime':
    case 'time':
      return (
        <DateInput
          {...label}
          mode={dataType === 'dateTime' ? 'datetime' : dataType}
          value={toDate(value)}
          onChangeDate={onChange}
        />
      )
    case 'list':
    case 'location':
      return (
        <ListInput
          {...label}
          placeholder={{label: translate('SHARE_TEMPLATE_FIELD_SELECT_PLACEHOLDER'), value: ''}}
          items={toOptions(field)}
          value={value}
          // A list always keeps a choice.
          onChangeValue={chosen => chosen && onChange(chosen)}
        />
      )
    default:
      return null
  }
}

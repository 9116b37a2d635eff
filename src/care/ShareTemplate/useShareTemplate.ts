/*
 * Lets a message template be chosen, filled in, previewed and shared with the current contact. The
 * chosen id and the typed values are the form's words. From them each render finds the template,
 * prepares it and fills it in, and this result is what the form sends. Dates that are typed but
 * unfinished are kept beside the words, since they have no value to store.
 */
import {useCallback, useMemo, useState} from 'react'
import {useSelector} from 'react-redux'
import type {MessageTemplate} from '@/api-clients/templates'
import {getTemplates, shareTemplateMessage} from '@/backend/care/templates/message-templates'
import {useChoices} from '@/care/choices/useChoices'
import {useCloseModal} from '@/components/Modal'
import {useForm} from '@/components/useForm'
import {assertNonNull} from '@/core/assert'
import {SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR} from '@/core/settings/system-message-keys'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {fillIn, isComplete, prepareTemplate} from './prepare-template'

/**
 * Values are keyed by template first and by field second, so two templates may use the same field
 * id without sharing what was typed.
 */
interface Words {
  templateId?: string
  /** What has been entered, by templates and fields. */
  values: Record<string, Record<string, string>>
}
const nothing: Words = {values: {}}

export function useShareTemplate() {
  const close = useCloseModal()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const representativeId = useSelector(selectUserUuid) ?? ''
  const contact = useSelector(selectCurrentContact)
  const individualId = contact?.id ?? ''

  const {choices, load} = useChoices(
    useCallback(async () => {
      const templates = await getTemplates(organizationId)
      // Nobody writes test results by hand.
      return templates.filter(({type}) => type !== 'result')
    }, [organizationId]),
  )
  const {words, write, isBusy, submit} = useForm<Words, unknown>({
    what: 'template',
    individualId,
    initial: nothing,
    failureKey: SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR,
    send: (_, wish): Promise<unknown> => {
      // Whether an earlier try has arrived is asked before the templates are loaded, and about that day's date.
      const wanted = wish.isOnlyLooking ? (wish.tried?.content as MessageTemplate) : template
      const people = {organizationId, individualId, representativeId}
      return shareTemplateMessage({template: assertNonNull(wanted), ...people}, wish)
    },
    onDone: close,
  })
  // With no entry under the chosen id, the fields start from an empty record.
  const {templateId = '', values} = words
  const entered = values[templateId] ?? {}
  const chosen =
    choices.status === 'loaded'
      ? choices.items.find(({messageTemplateId}) => messageTemplateId === templateId)
      : undefined
  // Only what was entered is kept. The rest is as of today: the date, and the clinic's own text.
  const nin = contact?.nin
  // Typing changes neither the chosen template nor the nin, so a keystroke repeats the filling in
  // but not the preparation.
  const prepared = useMemo(() => chosen && prepareTemplate(chosen, nin), [chosen, nin])
  const template: MessageTemplate | undefined = prepared && fillIn(prepared, entered)
  // By the ids of the fields: 31 April, or half a date.
  const [unfinishedDates, setUnfinishedDates] = useState<string[]>([])
  const [isPreviewing, setPreviewing] = useState(false)

  // The values are passed on whole, so going back to the list and into the same template again
  // finds its earlier entries. The unfinished dates belong to the fields being left and are
  // dropped.
  const open = (id?: string) => {
    write({templateId: id, values})
    setUnfinishedDates([])
  }

  const choose = ({messageTemplateId}: MessageTemplate) => open(messageTemplateId)

  // An undefined value means that the field holds something that is not a date yet. For 31 April
  // in field d, an empty text is stored and d is marked as unfinished, which blocks the preview. A
  // full date later stores its text and removes the mark. The id is taken out before it is added,
  // so it is listed once at most.
  const onChange = (id: string, value?: string) => {
    write({templateId, values: {...values, [templateId]: {...entered, [id]: value ?? ''}}})
    const others = unfinishedDates.filter(other => other !== id)
    setUnfinishedDates(value === undefined ? [...others, id] : others)
  }

  return {
    contact,
    choices,
    load,
    choose,
    template,
    isPreviewing,
    isSharing: isBusy,
    canPreview: template && isComplete(template) && !unfinishedDates.length,
    onChange,
    // Without an id no template is found, and the returned template is undefined.
    backToList: () => open(),
    preview: () => setPreviewing(true),
    backToFields: () => setPreviewing(false),
    share: submit,
  }
}

/*
 * Leads through three steps in one sheet: choosing a template, filling it in, and looking at it
 * before sharing. Two values of the hook decide the step: without a template the list is open,
 * with one the form shows, and isPreviewing turns the form into the preview.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'

import {ChoiceList} from '@/care/choices/ChoiceList'
import {FirstStep, Modal, ModalHeader} from '@/components/Modal'
import {useTranslate} from '@/core/translate'
import {TemplateForm} from './TemplateForm'
import {TemplatePreview} from './TemplatePreview'
import {useShareTemplate} from './useShareTemplate'

/** Fills in one of the clinic's templates for the patient of the open conversation, shows it and shares it. */
export function ShareTemplate({onClose}: {onClose: () => void}) {
  const translate = useTranslate()
  return (
    <Modal label={translate('SHARE_TEMPLATE_TITLE')} onClose={onClose} closeOnSwipe={false}>
      <Steps />
    </Modal>
  )
}

function Steps() {
  const translate = useTranslate()
  // The rest of the result is spread into the form and the preview, so its names have to match
  // their props.
  const {template, isPreviewing, ...sheet} = useShareTemplate()

  // The list's step is always rendered and told whether it is open. Form and preview are unmounted
  // when left, so entries must live in the hook to survive going back and forth.
  return (
    <>
      <FirstStep isOpen={!template}>
        <ModalHeader title={translate('SHARE_TEMPLATE_TITLE')} />
        <ChoiceList
          choices={sheet.choices}
          texts="SHARE_TEMPLATE"
          toRow={({messageTemplateId, title}) => ({id: messageTemplateId, title})}
          rowIcon={ChevronRight}
          onChoose={sheet.choose}
          onTryAgain={sheet.load}
        />
      </FirstStep>
      {template && !isPreviewing && <TemplateForm {...sheet} template={template} />}
      {template && isPreviewing && <TemplatePreview {...sheet} template={template} />}
    </>
  )
}

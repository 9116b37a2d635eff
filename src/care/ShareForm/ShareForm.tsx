/*
 * Draws the sheet in which a questionnaire is picked and sent. Pressing a row shares that template
 * at once, by its id and with no further step, while a loading modal covers the sheet. The hooks
 * run in FormTemplates, inside Modal, since sharing ends by closing the modal around it.
 */
import SendHorizontal from 'lucide-react-native/icons/send-horizontal'
import {ChoiceList} from '@/care/choices/ChoiceList'
import {Icon} from '@/components/controls/Icon'
import {LoadingModal} from '@/components/loading'
import {Modal, ModalHeader} from '@/components/Modal'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {useAdminTool} from './useAdminTool'
import {useShareForm} from './useShareForm'

/** Shares a questionnaire with the patient of the open conversation. */
export function ShareForm({onClose}: {onClose: () => void}) {
  const translate = useTranslate()
  return (
    <Modal label={translate('SHARE_FORM_TITLE')} onClose={onClose}>
      <FormTemplates />
    </Modal>
  )
}

/**
 * A component rather than an element, because the colour comes from a hook and the list takes a
 * component for its row icon.
 */
const SendIcon = () => {
  const {PrimaryColor} = useTheme()
  return <Icon of={SendHorizontal} size={20} color={readableOnWhite(PrimaryColor)} />
}

function FormTemplates() {
  const translate = useTranslate()
  const openAdminTool = useAdminTool()
  const {choices, load, isSharing, share} = useShareForm()
  // The function for the admin tool is also the condition for its title: when it is undefined, the
  // header gets neither.
  return (
    <>
      <LoadingModal loading={isSharing} />
      <ModalHeader
        title={translate('SHARE_FORM_TITLE')}
        rightTitle={openAdminTool && translate('FEATURE_ADMIN_TOOL_MANAGE_FORMS')}
        rightOnPress={openAdminTool}
      />
      <ChoiceList
        choices={choices}
        texts="SHARE_FORM"
        toRow={({formTemplateId, formTitle}) => ({id: formTemplateId, title: formTitle})}
        rowIcon={SendIcon}
        onChoose={({formTemplateId}) => share(formTemplateId)}
        onTryAgain={load}
      />
    </>
  )
}

import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {ScrollView} from 'react-native'

import {ChoiceList} from '@/care/choices/ChoiceList'
import {TemplateView} from '@/care/templates/TemplateView'
import {ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {Modal, ModalHeader, Subtitle} from '@/components/Modal'
import {Banners} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR} from '@/core/settings/system-message-keys'
import {DravonelBlack} from '@/core/theme/colors'
import {ContentColumn, SideMargin} from '@/core/theme/sizes'
import {BodyText, LargeBodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {FieldInput} from './FieldInput'
import {findFirstToWrite} from './prepare-template'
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
  const styles = useStyles()
  const {contact, template, isPreviewing, isSharing, ...sheet} = useShareTemplate()

  if (!template) {
    return (
      <>
        <ModalHeader title={translate('SHARE_TEMPLATE_TITLE')} />
        <ChoiceList
          choices={sheet.choices}
          texts="SHARE_TEMPLATE"
          toRow={({messageTemplateId, title}) => ({id: messageTemplateId, title})}
          rowIcon={ChevronRight}
          onChoose={sheet.choose}
          onTryAgain={sheet.load}
        />
      </>
    )
  }
  if (!isPreviewing) {
    const firstToWrite = findFirstToWrite(template)
    return (
      <>
        <ModalHeader
          leftIcon={ThemedBackIcon}
          leftOnPress={sheet.backToList}
          rightTitle={translate('SHARE_TEMPLATE_NEXT_BUTTON_TEXT')}
          rightOnPress={sheet.preview}
          rightDisabled={!sheet.canPreview}
        />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
          <Subtitle text={template.title} />
          <SensitiveText style={styles.recipient}>
            {translate('SHARE_TEMPLATE_FIELD_SHARED_WITH')}
            {'\n'}
            <SensitiveText style={styles.name}>
              {contact?.firstName} {contact?.lastName}
            </SensitiveText>
          </SensitiveText>
          {template.fields.map(field => (
            <FieldInput
              key={field.id}
              field={field}
              autofocus={field.id === firstToWrite?.id}
              onChange={value => sheet.onChange(field.id, value)}
            />
          ))}
        </ScrollView>
      </>
    )
  }
  return (
    <>
      <ModalHeader
        leftIcon={ThemedBackIcon}
        leftOnPress={sheet.backToFields}
        title={translate('SHARE_TEMPLATE_MODAL_TITLE_PREVIEW')}
        rightTitle={translate('SHARE_TEMPLATE_SHARE_BUTTON_TEXT')}
        rightOnPress={sheet.share}
        rightDisabled={isSharing}
      />
      <Banners
        individualId={contact?.id}
        items={[
          {
            messageKey: SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR,
            text: 'SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR',
            look: 'error',
          },
        ]}
      />
      <SensitiveText style={styles.banner}>
        {translate('SHARE_TEMPLATE_PREVIEW_BANNER')}
      </SensitiveText>
      <ScrollView>
        <TemplateView template={template} patient={contact ?? undefined} isPreview />
      </ScrollView>
      <LoadingModal loading={isSharing} />
    </>
  )
}

const useStyles = themedStyles(theme => ({
  fields: {alignSelf: 'center', width: '100%', maxWidth: 520, paddingBottom: 59},
  recipient: {paddingHorizontal: SideMargin, ...BodyText, color: DravonelBlack},
  name: {fontFamily: 'opensans-semibold'},
  banner: {
    ...ContentColumn,
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    ...LargeBodyText,
    textAlign: 'center',
    color: DravonelBlack,
    backgroundColor: theme.AttentionColor,
  },
}))

/*
 * Draws the last step before a template is shared: the filled-in content with a header that leads
 * back to the fields or shares. It holds no state and learns from its props whether sharing is
 * under way. The banner for a failed share is on this step, above the content, so the template can
 * be read and shared again from the same place.
 */
import {ScrollView} from 'react-native'

import type {MessageTemplate} from '@/api-clients/templates'
import {TemplateView} from '@/care/templates/TemplateView'
import {ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {ModalHeader} from '@/components/Modal'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR} from '@/core/settings/system-message-keys'
import {DravonelBlack} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {LargeBodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'

interface Props {
  template: MessageTemplate
  /**
   * When null, the banners get no patient id and the view gets undefined, the form its patient
   * prop takes for nobody.
   */
  contact: Contact | null
  /**
   * Shows the loading modal and also disables the share button, so a second press there cannot
   * start another share.
   */
  isSharing: boolean
  backToFields: () => void
  share: () => void
}

/** The filled-in template as the patient will read it, to be shared. */
export function TemplatePreview({template, contact, isSharing, backToFields, share}: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  // The same TemplateView draws a received template on the detail screen, without isPreview. A
  // change to it shows in both places.
  return (
    <>
      <ModalHeader
        leftIcon={ThemedBackIcon}
        leftOnPress={backToFields}
        title={translate('SHARE_TEMPLATE_MODAL_TITLE_PREVIEW')}
        rightTitle={translate('SHARE_TEMPLATE_SHARE_BUTTON_TEXT')}
        rightOnPress={share}
        rightDisabled={isSharing}
      />
      <Banners
        individualId={contact?.id}
        items={[
          errorBanner(SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR, 'SYSTEM_MESSAGE_SHARE_TEMPLATE_ERROR'),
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

/**
 * The colour and alignment stand after the spread of the text style, so they win over whatever it
 * sets.
 */
const useStyles = themedStyles(theme => ({
  banner: {
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    ...LargeBodyText,
    textAlign: 'center',
    color: DravonelBlack,
    backgroundColor: theme.AttentionColor,
  },
}))

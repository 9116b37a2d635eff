/*
 * Lists the files attached to a post, under a button for adding another. The list itself belongs
 * to the parent and comes in through the props; `useArticleAttachments` gets the same props and
 * supplies the handlers for uploading and removing. While a removal is under way, a loading modal
 * is shown.
 */
import Upload from 'lucide-react-native/icons/upload'
import X from 'lucide-react-native/icons/x'
import {View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Icon} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {LoadingModal} from '@/components/loading'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, LightGrey, LightGrey2} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {BodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {attachmentIcon} from '@/library/attachment-category'
import {type Props, useArticleAttachments} from './useArticleAttachments'

export function ArticleAttachments(props: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  const {onUpload, onRemove, isRemoving} = useArticleAttachments(props)

  return (
    <View style={styles.list}>
      <View style={styles.upload}>
        <Button
          text={translate('ATTACHMENTS_UPLOAD_TEXT')}
          icon={Upload}
          buttonStyle="grey"
          size="medium"
          onPress={onUpload}
        />
      </View>
      {props.attachments.map(attachment => {
        // The url is the row's key, so two attachments in one list must not share it. The whole
        // row is the button that removes the file, not just the cross, which is why its label
        // names the title.
        const {title, url, mimeType} = attachment
        const icon = attachmentIcon(mimeType)
        return (
          <PressArea
            key={url}
            aria-label={translate('GENERIC_REMOVE_NAME', {name: title})}
            onPress={() => onRemove(attachment)}
            style={styles.row}
            hoveredGround={LightGrey}
          >
            <Icon of={icon} color={styles.icon.color} />
            <SensitiveText numberOfLines={1} style={styles.title}>
              {title}
            </SensitiveText>
            <Icon of={X} size={20} />
          </PressArea>
        )
      })}
      <LoadingModal loading={isRemoving} />
    </View>
  )
}

/**
 * `icon` isn't applied as a style: the row reads its colour and passes that to the icon. It is
 * derived from the theme's primary colour, so that it can be read on white.
 */
const useStyles = themedStyles(theme => ({
  list: {marginTop: -8},
  upload: {alignSelf: 'flex-start', marginBottom: 4},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: LightGrey2,
  },
  icon: {color: readableOnWhite(theme.PrimaryColor)},
  title: {flex: 1, ...BodyText, color: DravonelBlack},
}))

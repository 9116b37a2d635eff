/*
 * Draws a heading and a row for each attachment, and decides on a press where the file opens. A
 * film goes into the `film` state, which gives FilmViewer its address and title; another file goes
 * to the browser through openFile. Closing the viewer empties the state, and a film that can't be
 * played takes the browser path as well.
 */
import ExternalLink from 'lucide-react-native/icons/external-link'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {FilmViewer} from '@/components/film/FilmViewer'
import {SensitiveText} from '@/components/SensitiveText'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {DravonelBlack, LightGrey, LightGrey2} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {attachmentIcon, isFilm} from './attachment-category'

interface Attachment {
  title?: string
  mimeType?: string
  url?: string
}

/**
 * A failed opening is swallowed here, so callers needn't wait for it and no rejection goes
 * unhandled.
 */
const openFile = (url: string) => openInBrowser(url).catch(ignoreError)

/** The files of a post. Films play in the app, the rest opens beside it. */
export function AttachmentsList({attachments}: {attachments: Attachment[]}) {
  const translate = useTranslate()
  const styles = useStyles()
  // Undefined while no film is chosen; FilmViewer then gets no address.
  const [film, setFilm] = useState<Attachment>()

  return (
    <View style={styles.list}>
      <SensitiveText role="heading" aria-level={2} style={styles.heading}>
        {`${translate('ARTICLE_ATTACHMENTS')}:`}
      </SensitiveText>
      {attachments.map(attachment => {
        const {title = '', mimeType, url = ''} = attachment
        // The sign goes by the MIME type alone, while a press asks isFilm, which wants mp4 in the
        // address, too. So a video/webm file without it has the film sign but opens in the
        // browser.
        const icon = attachmentIcon(mimeType)
        return (
          <PressArea
            key={title + url}
            role="link"
            onPress={() => (isFilm(attachment) ? setFilm(attachment) : openFile(url))}
            style={styles.row}
            hoveredGround={LightGrey}
          >
            <Icon of={icon} color={styles.icon.color} />
            <SensitiveText numberOfLines={1} style={styles.title}>
              {title}
            </SensitiveText>
            <Icon of={ExternalLink} size={20} />
          </PressArea>
        )
      })}
      <FilmViewer
        address={film?.url}
        title={film?.title ?? ''}
        onClose={() => setFilm(undefined)}
        onUnplayable={() => {
          // `film` is the value of this drawing, so clearing the state here doesn't take away the
          // address that the next line reads.
          setFilm(undefined)
          openFile(film?.url ?? '')
        }}
      />
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  list: {gap: 8, paddingTop: 16, borderTopWidth: 1, borderTopColor: LightGrey2},
  heading: {...StrongText, color: DravonelBlack},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 12,
    borderColor: LightGrey2,
  },
  icon: {color: readableOnWhite(theme.PrimaryColor)},
  title: {flex: 1, ...StrongText, color: DravonelBlack},
}))

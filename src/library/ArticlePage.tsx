import {type ReactNode, useRef} from 'react'
import {ScrollView, View} from 'react-native'
import {ScalableImage} from '@/components/pictures/ScalableImage'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, LightGrey} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'
import {useIsWide} from '@/navigation/useIsWide'
import {AttachmentsList} from './AttachmentsList'
import {AttachmentsSummary} from './AttachmentsSummary'
import {LongText} from './long-text/LongText'

interface Props {
  article: {
    title?: string
    mainImage?: string
    body?: string
    attachments?: {title?: string; mimeType?: string; url?: string}[]
  }
  /** Above the title. */
  head?: ReactNode
  /** Beneath the title. */
  byline?: ReactNode
  /** Beneath the picture, and as wide. */
  film?: ReactNode
  /** Between the pictures and the text. */
  lead?: ReactNode
  /** Beneath the text. */
  sections?: ReactNode
}

/** A text of the clinic's library or of the tips, as one reads it. */
export function ArticlePage({article, head, byline, film, lead, sections}: Props) {
  const styles = useStyles()
  const {title = '', mainImage, body, attachments = []} = article
  const isWide = useIsWide()
  const scrollView = useRef<ScrollView>(null)
  const attachmentsTop = useRef(0)

  const scrollToAttachments = () => scrollView.current?.scrollTo({y: attachmentsTop.current})

  return (
    <ScrollView
      ref={scrollView}
      testID="article-scrollview"
      style={styles.scroll}
      contentContainerStyle={styles.page}
    >
      <View style={styles.column}>
        <View style={styles.text}>
          {head}
          {title !== '' && (
            <SensitiveText selectable role="heading" aria-level={1} style={styles.title}>
              {title}
            </SensitiveText>
          )}
          {byline}
          {attachments.length > 0 && (
            <AttachmentsSummary count={attachments.length} onPress={scrollToAttachments} />
          )}
        </View>
        <View style={isWide && styles.inColumn}>
          {mainImage && <ScalableImage key={mainImage} src={mainImage} />}
          {film}
        </View>
        {lead}
        {!!body && (
          <View style={[styles.text, styles.body]}>
            <LongText text={body} title={title} />
          </View>
        )}
        {sections}
        {attachments.length > 0 && (
          <View
            onLayout={({nativeEvent: {layout}}) => {
              attachmentsTop.current = layout.y
            }}
            style={styles.text}
          >
            <AttachmentsList attachments={attachments} />
          </View>
        )}
      </View>
    </ScrollView>
  )
}

const useStyles = themedStyles(() => ({
  scroll: {flex: 1, backgroundColor: LightGrey},
  page: PageColumn,
  /** A line is easy to read when it isn't longer. */
  column: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 680 + 2 * SideMargin,
    paddingTop: 16,
    paddingBottom: 48,
  },
  text: {gap: 8, paddingHorizontal: SideMargin, paddingBottom: 16, userSelect: 'text'},
  body: {paddingTop: 12},
  /** On phones a picture reaches from edge to edge. */
  inColumn: {paddingHorizontal: SideMargin},
  title: {fontFamily: 'quincy-medium', fontSize: 32, lineHeight: 36, color: DravonelBlack},
}))

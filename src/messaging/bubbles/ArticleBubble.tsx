/*
 * Draws a message that links to a post as one pressable card: the written text on top, the post's
 * preview below, and a read receipt around both. The preview takes the post from the store by
 * `articleId`. If its title isn't there, the list of posts is fetched once, and the store's update
 * then fills the card in. Until that has ended the preview stays blank, and only afterwards does
 * it say that the post is missing.
 */
import {useNavigation} from '@react-navigation/native'
import FileX from 'lucide-react-native/icons/file-x'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import {reFetchArticles} from '@/backend/library/articles'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {RetryingImage} from '@/components/pictures/RetryingImage'
import {SensitiveText} from '@/components/SensitiveText'
import {ignoreError} from '@/core/async/do-nothing'
import {PARAMETER_ARTICLE_ITEM_ID} from '@/core/settings/constants'
import {onlyContainsSingleLink} from '@/core/text/article-links'
import {DravonelBlack, GraphiteGrey, Grey, LightGrey} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {MessageTopBottomPadding} from '@/core/theme/sizes'
import {useTheme} from '@/core/theme/ThemeProvider'
import {ButtonText, LabelText, SmallText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {LIBRARY_ARTICLE_DETAIL} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectArticleListItem} from '@/state/articles'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'
import type {BubbleProps} from '../bubble-props'
import {BubbleStyle, useBubbleColours} from '../bubble-style'
import {MessageText} from './MessageText'
import {hasReadReceipt, ReadReceipt} from './ReadReceipt'

/**
 * A message with a link to one of the workspace's posts: what was written, and the post's picture and title. The whole
 * of it opens the post.
 */
export function ArticleBubble(props: BubbleProps) {
  const {message, articleId, isFirstPerson} = props
  // Only the part with the written text takes the bubble's colour; the card beneath keeps its own
  // grey.
  const {backgroundColor} = useBubbleColours(props)
  const navigation = useNavigation<Navigation>()
  // A message that is nothing but the link shows no text part, since the preview already stands
  // for it. With a read receipt the card's lower corners become nearly square, so that the two
  // look joined.
  return (
    <View style={styles.size}>
      <ReadReceipt {...props}>
        <Pressable
          role="link"
          onPress={() =>
            navigation.navigate(LIBRARY_ARTICLE_DETAIL, {[PARAMETER_ARTICLE_ITEM_ID]: articleId})
          }
          style={({pressed}) => [
            styles.card,
            isFirstPerson ? BubbleStyle.own : BubbleStyle.other,
            hasReadReceipt(message) && BubbleStyle.joined,
            pressed && ButtonStyleSheet.pressed,
          ]}
        >
          {!onlyContainsSingleLink(message.text) && (
            <View style={[styles.text, {backgroundColor}]}>
              <MessageText {...props} />
            </View>
          )}
          <ArticlePreview articleId={articleId} />
        </Pressable>
      </ReadReceipt>
    </View>
  )
}

/** The list of posts may be older than the message. */
const useArticle = (articleId: string) => {
  // Returns the post as the store has it now, and whether a fetch may still bring it.
  // `article.title` is read without a check, so the selector has to return an object for an
  // unknown id too.
  const dispatch = useDispatch<Dispatch>()
  const article = useSelector((state: RootState) => selectArticleListItem(state, articleId))
  // Decided at the first render: a post with a title counts as found and causes no fetch.
  const [isLooking, setLooking] = useState(!article.title)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as a post that is gone stays away
  useEffect(() => {
    if (!isLooking) return
    // A failed fetch ends like one that didn't bring the post: the error is dropped, `isLooking`
    // turns false and the preview shows its notice. Without `finally`, a failure would leave the
    // card blank for good.
    reFetchArticles(dispatch)
      .catch(ignoreError)
      .finally(() => setLooking(false))
  }, [])
  return {article, isLooking}
}

/**
 * Has three states: blank while the post is looked for, a notice once it wasn't found, and
 * otherwise picture, title and the line that invites to read on.
 */
function ArticlePreview({articleId}: {articleId: string}) {
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  const {article, isLooking} = useArticle(articleId)
  const {title} = article
  // The sharper picture is preferred, and the ordinary one steps in where that is lacking.
  const picture = article.listImageHighResolution || article.listImage

  // Either a title or a picture is enough to draw the post. While looking, the empty box already
  // has its minimum height, so the card doesn't start out flat and the notice appears in a space
  // that is kept for it.
  if (!title && !picture) {
    return (
      <View style={styles.missing}>
        {!isLooking && (
          <>
            <Icon of={FileX} size={32} />
            <SensitiveText style={styles.notice}>
              {translate('MESSAGE_BUBBLE_ARTICLE_PREVIEW_ARTICLE_MISSING')}
            </SensitiveText>
          </>
        )}
      </View>
    )
  }
  return (
    <>
      {picture && <RetryingImage aria-hidden source={{uri: picture}} style={styles.picture} />}
      <View style={styles.words}>
        <SensitiveText numberOfLines={3} style={styles.title}>
          {title}
        </SensitiveText>
        <SensitiveText
          numberOfLines={1}
          style={[styles.more, {color: readableOnWhite(PrimaryColor)}]}
        >
          {translate('MESSAGE_BUBBLE_ARTICLE_PREVIEW_READ_MORE')}
        </SensitiveText>
      </View>
    </>
  )
}

/**
 * `overflow: 'hidden'` on the card clips the picture and the coloured text part to the rounded
 * corners; without it their square corners would stick out. The picture's fixed height keeps its
 * place while it loads, with a light grey behind it.
 */
const styles = StyleSheet.create({
  /** Of the card and the read receipt below it. */
  size: {width: 300, maxWidth: '100%'},
  card: {
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: Grey,
  },
  text: {paddingVertical: MessageTopBottomPadding, paddingHorizontal: 16},
  picture: {width: '100%', height: 159, resizeMode: 'cover', backgroundColor: LightGrey},
  words: {paddingTop: 12, paddingHorizontal: 16, paddingBottom: 14},
  title: {...ButtonText, color: DravonelBlack},
  more: SmallText,
  missing: {minHeight: 100, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 20},
  notice: {...LabelText, color: GraphiteGrey},
})

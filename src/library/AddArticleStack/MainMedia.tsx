/*
 * Shows the picture or film of a post with an edit button over it, or a dashed box to press when
 * there is neither. It keeps no state: what to show comes in with the article, and both the box
 * and the button call the same handler to choose media. The outer view of either form carries the
 * ref that is given to the focus hook.
 */
import {useIsFocused} from '@react-navigation/native'
import ImagePlus from 'lucide-react-native/icons/image-plus'
import {useRef} from 'react'
import {Image, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Icon} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {InlineVideo} from '@/components/film/InlineVideo'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite, GraphiteGrey, LightGrey, RedStrong} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {useReturningFocus} from '@/navigation/useReturningFocus'
import type {EditedArticle} from './edited-article'

interface Props {
  article: EditedArticle
  /**
   * Matters just while there is no media: the dashed grey border of the empty box then becomes
   * solid red.
   */
  hasFailed: boolean
  onAddMedia: () => void
  onUnplayable: () => void
}

/** The picture or film that stands above the post, or the place for one. */
export function MainMedia({article, hasFailed, onAddMedia, onUnplayable}: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  const {mainImage, mainVideo} = article
  const place = useRef<View>(null)
  // Has to stay above the early return below, as React needs the same hooks in the same order on
  // each render, with media or without.
  useReturningFocus(place, useIsFocused(), true)

  // An empty address counts as no media, just like a missing one.
  if (!mainImage && !mainVideo) {
    return (
      <View ref={place}>
        <PressArea
          onPress={onAddMedia}
          style={[styles.empty, hasFailed && styles.failed]}
          hoveredGround={LightGrey}
        >
          <Icon of={ImagePlus} color={styles.text.color} />
          <SensitiveText style={styles.text}>
            {translate('ADD_POST_ADD_IMAGE_VIDEO_TEXT')}
          </SensitiveText>
        </PressArea>
      </View>
    )
  }
  // With both set, the picture wins. The film is keyed by its address, so another film gets a new
  // player instead of the state of the last one. The empty fallback for its address is there for
  // the type: at this point one of the two is set, and it isn't the picture.
  return (
    <View ref={place} style={styles.media}>
      {mainImage ? (
        <Image source={{uri: mainImage}} style={styles.picture} resizeMode="cover" />
      ) : (
        <InlineVideo
          key={mainVideo}
          src={mainVideo ?? ''}
          articleTitle=""
          onUnplayable={onUnplayable}
        />
      )}
      <View style={styles.edit}>
        <Button
          text={translate('GENERIC_EDIT')}
          buttonStyle="secondary-white"
          size="medium"
          onPress={onAddMedia}
        />
      </View>
    </View>
  )
}

/**
 * The failed style comes after the empty one in the list, so it replaces the border's style and
 * colour and keeps its width and radius. The media box hides its overflow to give the picture
 * round corners.
 */
const useStyles = themedStyles(theme => ({
  empty: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 68,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: GraphiteGrey,
  },
  failed: {borderStyle: 'solid', borderColor: RedStrong},
  text: {...StrongText, flexShrink: 1, color: readableOnWhite(theme.PrimaryColor)},
  media: {borderRadius: 12, overflow: 'hidden', backgroundColor: LightGrey},
  picture: {width: '100%', height: 220},
  edit: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    borderRadius: 10,
    backgroundColor: DravonelWhite,
  },
}))

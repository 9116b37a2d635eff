/*
 * Draws a post as a row with its title, date, picture and, if wanted, who can read it. The same
 * row serves two lists: as a link that opens the post, or as a radio button that chooses it,
 * depending on whether `selected` is given. It is memoized with a comparison of its own, so a
 * refresh that brings new objects for unchanged posts doesn't redraw them.
 */
import Play from 'lucide-react-native/icons/play'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ArticleListItem} from '@/api-clients/library'
import {Pressable} from '@/components/controls/Pressable'
import {RetryingImage} from '@/components/pictures/RetryingImage'
import {SensitiveText} from '@/components/SensitiveText'
import {dateToTitle} from '@/core/text/date-to-title'
import {
  Cerulean,
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  HummingBird,
  LightGrey,
  MiddleGrey2,
  Navy,
} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {ButtonText, NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {Visibility} from './Visibility'

interface Props {
  article: ArticleListItem
  /** Must stay the same, or do the same: the row doesn't redraw for a new one. */
  onPressRow: (articleId: string) => void
  /** Professionals see who can read it. */
  showsVisibility: boolean
  /** Told where a press chooses the post, in place of opening it. */
  selected?: boolean
}

/**
 * Sets both the size on the screen and the size that is asked for: 80 points here, 160 pixels in
 * the picture's address.
 */
const side = 80
/** Twice as large, for fine screens. */
const thumbnail = `?fm=jpg&fit=fill&fl=progressive&w=${2 * side}&h=${2 * side}`

/** A post in a list. */
export const ListRow = memo(
  ({article, onPressRow, showsVisibility, selected}: Props) => {
    // New props lead here only if the post's id, its updatedAt or `selected` differs. Whatever
    // else is drawn relies on updatedAt changing along with it, and a new prop that may change by
    // itself has to join the comparison below.
    const translate = useTranslate()
    // False still means a choice, just one that isn't taken. Testing for truth would turn the rows
    // that aren't chosen into links.
    const isChoice = selected !== undefined
    // Without a listImage the row shows a play sign on a dark ground of the same size, so the
    // words keep their width.
    const {id, title, listImage, updatedAt, isInternal} = article
    return (
      <Pressable
        role={isChoice ? 'radio' : 'link'}
        aria-checked={selected}
        onPress={() => onPressRow(id)}
        style={({hovered, pressed}) => [
          styles.row,
          hovered && (isChoice ? styles.hoveredChoice : styles.hovered),
          pressed && styles.pressed,
          selected && styles.selected,
        ]}
      >
        <View style={styles.words}>
          <SensitiveText numberOfLines={3} style={styles.title}>
            {title}
          </SensitiveText>
          <View style={styles.facts}>
            <SensitiveText style={styles.date}>{dateToTitle(updatedAt, translate)}</SensitiveText>
            {showsVisibility && (
              <>
                <View style={styles.dot} />
                <Visibility isInternal={isInternal} />
              </>
            )}
          </View>
        </View>
        {listImage ? (
          <RetryingImage
            source={{uri: listImage + thumbnail, cache: 'force-cache'}}
            style={styles.thumbnail}
            resizeMode="cover"
            aria-hidden
          />
        ) : (
          <View style={[styles.thumbnail, styles.film]}>
            <View style={styles.disc}>
              <Play size={16} color="#2e3a5f" fill="#2e3a5f" />
            </View>
          </View>
        )}
      </Pressable>
    )
  },
  (drawn, next) =>
    drawn.article.id === next.article.id &&
    drawn.article.updatedAt === next.article.updatedAt &&
    drawn.selected === next.selected,
)

/**
 * The borders are there at rest, in the colour of the ground, so that hovering and choosing merely
 * recolour them and nothing moves. With a thumbnail of 80, paddings of 32 and borders of 2 a row
 * is at least 114 high. The row applies `selected` last, so its colours win over those of
 * hovering, while the opacity of a press remains.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 16,
    minHeight: 113,
    paddingVertical: 16,
    paddingHorizontal: SideMargin,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: DravonelWhite,
    backgroundColor: DravonelWhite,
    outlineOffset: -2,
  },
  hovered: {backgroundColor: LightGrey},
  /** Its ground tells what is chosen. */
  hoveredChoice: {borderColor: MiddleGrey2},
  pressed: {opacity: 0.7},
  selected: {borderColor: Cerulean, backgroundColor: HummingBird},
  words: {flex: 1, gap: 4},
  title: {...ButtonText, color: DravonelBlack},
  facts: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8},
  date: {...NoteText, color: GraphiteGrey},
  dot: {width: 3, height: 3, borderRadius: 2, backgroundColor: GraphiteGrey},
  thumbnail: {width: side, height: side, borderRadius: 8},
  film: {alignItems: 'center', justifyContent: 'center', backgroundColor: Navy},
  disc: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: DravonelWhite,
  },
})

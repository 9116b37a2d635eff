/*
 * Draws five stars as a group of radio buttons and reports the pressed one as a number from 1 to
 * 5. It keeps no state: the parent passes the choice back in as selectedRating, and fill, checked
 * state and tab stop all follow from that.
 */
import Star from 'lucide-react-native/icons/star'
import {StyleSheet, View} from 'react-native'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey, Transparent} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

interface Props {
  /** 0 before the first choice. */
  selectedRating: number
  /**
   * Called on every press, even on the star that is chosen already.
   */
  onChange: (rating: number) => void
}

export function StarSelect({selectedRating, onChange}: Props) {
  const translate = useTranslate()
  // Used for both outline and filling of the stars up to the choice; the others are grey outlines.
  const color = readableOnWhite(useTheme().PrimaryColor)

  return (
    <View role="radiogroup" aria-label={translate('CALL_RATING_TITLE')}>
      <View style={styles.stars}>
        {[1, 2, 3, 4, 5].map(rating => {
          // Filling and checking differ: with a rating of 3, stars 1 to 3 are filled but the third
          // alone is checked and takes the tab stop. With 0 none is filled or checked, and the
          // first star takes the tab stop, or the keyboard could not reach the group.
          const isFilled = rating <= selectedRating
          return (
            <Pressable
              key={rating}
              role="radio"
              aria-label={`${rating}/5`}
              aria-checked={rating === selectedRating}
              // One stop for the tab key. From there the arrow keys lead on.
              tabIndex={rating === (selectedRating || 1) ? 0 : -1}
              onPress={() => onChange(rating)}
              style={({pressed}) => [styles.star, pressed && styles.pressed]}
            >
              <Star
                size={38}
                strokeWidth={1.5}
                color={isFilled ? color : GraphiteGrey}
                fill={isFilled ? color : Transparent}
              />
            </Pressable>
          )
        })}
      </View>
      <View style={styles.ends}>
        <SensitiveText style={styles.end}>{translate('CALL_RATING_VERY_BAD')}</SensitiveText>
        <SensitiveText style={styles.end}>{translate('CALL_RATING_VERY_GOOD')}</SensitiveText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  stars: {flexDirection: 'row', gap: 12},
  star: {width: 48, height: 48, alignItems: 'center', justifyContent: 'center'},
  pressed: {opacity: 0.7},
  ends: {flexDirection: 'row', justifyContent: 'space-between'},
  end: {...NoteText, color: GraphiteGrey},
})

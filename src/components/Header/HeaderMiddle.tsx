/*
 * Shows the title of a screen with an optional line below it, which may carry a count. The outer
 * component decides on alignment, size, focus and whether the title can be pressed; the inner one
 * draws the texts. The heading role has one place at a time: on the title itself, or on the view
 * around the button when the title is pressed.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type {ComponentProps} from 'react'
import {type Text, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {useArrivingFocus} from '@/components/useArrivingFocus'
import {useIsWide} from '@/navigation/useIsWide'
import {HeaderStyle as styles} from './HeaderStyle'
import type {HeaderProps} from './useHeader'
import {useIsNarrow} from './useIsNarrow'

export function HeaderMiddle({titleCentered = true, titleOnPress, ...texts}: HeaderProps) {
  // A title that can be pressed stands on the left even when it is meant to be centred.
  const isLeft = !titleCentered || Boolean(titleOnPress)
  const isWide = useIsWide()
  // Smaller letters are needed only where a narrow window also has words in the right button. The
  // hook stands first, so it runs at each render whatever the title on the right.
  const isSmall = useIsNarrow() && Boolean(texts.rightTitle)
  // Takes effect only when there is a title. The type covers both places that the focus props may
  // go to, a view or a text.
  const focus = useArrivingFocus<View & Text>(Boolean(texts.title))
  // Focus and role travel together, so what receives the focus is also what is announced as a
  // heading.
  const heading = {...focus, role: 'heading'} as const
  // The heading is withheld from a pressed title, which tells the inner component to draw the
  // chevron, too.
  const content = (
    <Titles {...texts} {...{isLeft, isSmall}} heading={titleOnPress ? undefined : heading} />
  )
  return (
    // Screen readers hear nothing of a heading inside a button, but of a button inside a heading.
    <View
      {...(titleOnPress && heading)}
      style={[styles.middle, isLeft ? styles.middleLeft : isWide && styles.inMiddle]}
    >
      {titleOnPress ? (
        <Touchable
          onPress={titleOnPress}
          hitSlop={{top: 10, bottom: 10}}
          style={styles.titleButton}
        >
          {content}
        </Touchable>
      ) : (
        content
      )}
    </View>
  )
}

interface TitlesProps
  extends Pick<HeaderProps, 'title' | 'subTitle' | 'subTitleWithCount' | 'rightTitle'> {
  /**
   * Left instead of centred, for the title and the plain line below it.
   */
  isLeft: boolean
  isSmall: boolean
  /** Makes one of the title. One that is pressed stands in a heading instead. */
  heading?: ComponentProps<typeof SensitiveText>
}

/**
 * Beside a right title the number of lines is unlimited. Otherwise a title gets one line when it
 * is pressed or has something below it, and two when it stands alone. Without a heading a chevron
 * follows, as a sign that it can be pressed. The count is drawn even at 0, because the object
 * around it is tested and not the number; 9 still has the first count style, 10 has the wider
 * case's style.
 */
const Titles = ({
  title,
  subTitle,
  subTitleWithCount,
  rightTitle,
  isLeft,
  isSmall,
  heading,
}: TitlesProps) => (
  <>
    {!!title && (
      <View style={styles.titleRow}>
        <SensitiveText
          {...heading}
          // Beside a button's words there is too little room for one line in most languages.
          numberOfLines={rightTitle ? undefined : !heading || subTitle || subTitleWithCount ? 1 : 2}
          style={[styles.title, isLeft && styles.left, isSmall && styles.small]}
        >
          {title}
        </SensitiveText>
        {!heading && <Icon of={ChevronRight} size={16} />}
      </View>
    )}
    {!!subTitle && (
      <SensitiveText style={[styles.subTitle, isLeft && styles.left]}>{subTitle}</SensitiveText>
    )}
    {subTitleWithCount && (
      <View style={styles.subHeaderContainer}>
        <SensitiveText
          style={[
            styles.subHeaderCount,
            subTitleWithCount.count > 9
              ? styles.subHeaderCountWhenMore
              : styles.subHeaderCountWhen0,
          ]}
        >
          {subTitleWithCount.count}
        </SensitiveText>
        <SensitiveText numberOfLines={1} style={styles.subHeaderWithCount}>
          {subTitleWithCount.text}
        </SensitiveText>
      </View>
    )}
  </>
)

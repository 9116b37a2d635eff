import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {useArrivingFocus} from '@/components/useArrivingFocus'
import {HeaderStyle as styles} from './HeaderStyle'
import type {HeaderProps} from './useHeader'

export function HeaderMiddle({titleCentered = true, titleOnPress, ...texts}: HeaderProps) {
  const isLeft = !titleCentered || Boolean(titleOnPress)
  const content = <Titles {...texts} isLeft={isLeft} isPressable={Boolean(titleOnPress)} />
  const {style, ...focus} = useArrivingFocus<View>(Boolean(texts.title))
  return (
    // Screen readers hear nothing of a heading inside a button, but of a button inside a heading.
    <View
      {...(texts.title && {...focus, role: 'heading'})}
      style={[styles.middle, isLeft && styles.middleLeft, style]}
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
  isLeft: boolean
  isPressable: boolean
}

const Titles = ({
  title,
  subTitle,
  subTitleWithCount,
  rightTitle,
  isLeft,
  isPressable,
}: TitlesProps) => (
  <>
    {title && (
      <View style={styles.titleRow}>
        <SensitiveText
          // Beside a button's words there is too little room for one line in most languages.
          numberOfLines={
            rightTitle ? undefined : isPressable || subTitle || subTitleWithCount ? 1 : 2
          }
          style={[styles.title, isLeft && styles.left]}
        >
          {title}
        </SensitiveText>
        {isPressable && <Icon of={ChevronRight} size={16} />}
      </View>
    )}
    {subTitle && (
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

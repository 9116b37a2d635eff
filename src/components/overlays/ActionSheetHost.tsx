/*
 * Shows a list of choices from the bottom of the window and reports the index of the one taken.
 * The host registers a `show` function while it is mounted; each call stores a sheet, which is
 * drawn until its answer arrives. Leaving the sheet without a choice is answered with the index of
 * the cancel button. The sheet is visible only while the store's flag is set as well.
 */
import {useEffect, useRef, useState} from 'react'
import {ScrollView, View} from 'react-native'
import {useSelector} from 'react-redux'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {SafeAreaFoot} from '@/components/safe-area'
import {isWeb} from '@/core/device/platform'
import {DravonelWhite, Grey, LightGrey2, RedStrong} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {LargeBodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {selectActionSheetOpen} from '@/state/action-sheet'
import {BottomSheet} from './BottomSheet'
import {type ActionSheetOptions, keepActionSheetHost, type ShowActionSheet} from './useActionSheet'

interface Sheet {
  /**
   * Used as the React key: a new sheet mounts afresh, without the choice made in the one before.
   */
  id: number
  options: ActionSheetOptions
  onChosen: (index: number) => void
}

/** The one action sheet, which `useActionSheet` opens from any screen. */
export function ActionSheetHost() {
  const [sheet, setSheet] = useState<Sheet>()
  // A ref, since counting alone needn't draw anything.
  const count = useRef(0)

  useEffect(() => {
    const show: ShowActionSheet = (options, onChosen) => {
      count.current += 1
      setSheet({id: count.current, options, onChosen})
    }
    keepActionSheetHost(show)
    // Without a host registered, nothing can set state on one that is gone.
    return () => keepActionSheetHost(undefined)
  }, [])

  if (!sheet) return null
  return (
    <ActionSheet
      key={sheet.id}
      {...sheet.options}
      onChosen={index => {
        // Cleared before the answer is given, because the answer may open the next sheet. The
        // other way round, that new sheet would be cleared at once.
        setSheet(undefined)
        sheet.onChosen(index)
      }}
    />
  )
}

interface Props extends ActionSheetOptions {
  onChosen: (index: number) => void
}

/**
 * The last option is the cancel button unless another index is given. It is left out of the
 * scrolling list and drawn in a card of its own below, yet the indexes reported still count it.
 * Texts serve as React keys, so no two options in the list should be the same.
 */
function ActionSheet({
  options,
  cancelButtonIndex = options.length - 1,
  destructiveButtonIndex,
  onChosen,
}: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  const isOpen = useSelector(selectActionSheetOpen)
  // Set once the sheet is to slide out with an answer; undefined while it is still open, or when
  // the store closes it.
  const [chosen, setChosen] = useState<number>()

  // Browsers open windows and file pickers only while the press lasts, phones only once the sheet is gone.
  const choose = (index: number) =>
    isWeb && index !== cancelButtonIndex ? onChosen(index) : setChosen(index)
  // Cancelling takes the slower way in browsers too: the sheet hides first and answers afterwards.
  const cancel = () => choose(cancelButtonIndex)

  // Setting `chosen` makes the sheet invisible, and `onHidden` then reports it. If the store's
  // flag closes the sheet instead, nothing was chosen and the cancel index is reported.
  return (
    <BottomSheet
      visible={isOpen && chosen === undefined}
      onClose={cancel}
      onHidden={() => onChosen(chosen ?? cancelButtonIndex)}
      label={translate('TAB_BAR_TITLE_MORE')}
    >
      <View style={styles.sheet}>
        <ScrollView style={styles.card}>
          {options.map((option, index) =>
            index === cancelButtonIndex ? null : (
              <Option
                key={option}
                text={option}
                isFirst={index === 0}
                isDestructive={index === destructiveButtonIndex}
                onPress={() => choose(index)}
              />
            ),
          )}
        </ScrollView>
        <View style={[styles.card, styles.whole]}>
          <Option text={options[cancelButtonIndex] ?? ''} isFirst isCancel onPress={cancel} />
        </View>
      </View>
      <SafeAreaFoot />
    </BottomSheet>
  )
}

interface OptionProps {
  text: string
  /**
   * The first row of a card has no line above it.
   */
  isFirst: boolean
  isDestructive?: boolean
  isCancel?: boolean
  onPress: () => void
}

function Option({text, isFirst, isDestructive, isCancel, onPress}: OptionProps) {
  const styles = useStyles()
  return (
    <Pressable
      onPress={onPress}
      style={({hovered, pressed}) => [
        styles.option,
        !isFirst && styles.divided,
        (hovered || pressed) && styles.touched,
      ]}
    >
      <SensitiveText
        style={[styles.text, isDestructive && styles.destructive, isCancel && styles.cancel]}
      >
        {text}
      </SensitiveText>
    </Pressable>
  )
}

/**
 * Only the card with the options may shrink, so a long list scrolls while the cancel button keeps
 * its full height.
 */
const useStyles = themedStyles(theme => ({
  sheet: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 456,
    flexShrink: 1,
    gap: 8,
    paddingHorizontal: 8,
    paddingTop: 40,
    paddingBottom: 8,
  },
  card: {flexGrow: 0, flexShrink: 1, borderRadius: 14, backgroundColor: DravonelWhite},
  whole: {flexShrink: 0, overflow: 'hidden'},
  option: {
    minHeight: 57,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 8,
    outlineOffset: -6,
  },
  divided: {borderTopWidth: 1, borderTopColor: LightGrey2},
  touched: {backgroundColor: Grey},
  text: {...LargeBodyText, textAlign: 'center', color: readableOnWhite(theme.PrimaryColor)},
  destructive: {color: RedStrong},
  cancel: {fontFamily: 'opensans-semibold'},
}))

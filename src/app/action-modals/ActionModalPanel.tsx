/*
 * Lays out the sheet that the modal container slides in: a corner for the close icon, the content,
 * and room for the safe area at the foot. The parameters of the modal choose between two layouts,
 * one as high as the window whose content does its own scrolling, and one that grows with its
 * content up to a limit and then scrolls.
 */
import X from 'lucide-react-native/icons/x'
import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import type {SheetParams} from '@/components/action-modal/action-modal-props'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SafeAreaFoot, useSafeAreaTop} from '@/components/safe-area'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {DravonelWhite, Grey} from '@/core/theme/colors'
import {SheetShadow} from '@/core/theme/shadows'
import {useTranslate} from '@/core/translate'

interface Props {
  params: SheetParams
  /** Has room for two columns. */
  isWide?: boolean
  /**
   * Called here only by the icon in the corner; the backdrop and the swipe belong to the sheet
   * around this panel.
   */
  onClose: () => void
  children: ReactNode
}

/** The white sheet around a modal's content. */
export function ActionModalPanel({params, isWide, onClose, children}: Props) {
  const {width, height} = useWindowDimensions()
  const safeAreaTop = useSafeAreaTop()
  const {forceFullHeight, disableIconClose, noContentPadding} = params
  // Later styles win, so `noPadding` also lifts the width limit of a wide modal.
  const content = [styles.content, isWide && styles.wide, noContentPadding && styles.noPadding]

  // Without `forceFullHeight` a strip stays free above the sheet: in a window 800 high with a safe
  // area of 50, it ends at 710. The side margins are for browsers not on a phone, from a width of
  // 768. The corner keeps its 48 points even without an icon, so the content starts at the same
  // height either way.
  return (
    <View
      style={[
        styles.panel,
        isWeb && !isMobileWeb && width >= 768 && styles.inset,
        forceFullHeight ? {height} : {maxHeight: height - safeAreaTop - 40},
      ]}
    >
      <View style={styles.corner}>{!disableIconClose && <CloseIcon onPress={onClose} />}</View>
      {forceFullHeight ? (
        // A long list inside scrolls by itself.
        <View style={[styles.fill, content]}>{children}</View>
      ) : (
        <ScrollView
          style={styles.scroller}
          contentContainerStyle={content}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
      )}
      <SafeAreaFoot />
    </View>
  )
}

/**
 * A component of its own, so that its hook runs only when the icon is shown without breaking the
 * order of hooks in the panel.
 */
const CloseIcon = ({onPress}: {onPress: () => void}) => (
  <Pressable
    aria-label={useTranslate()('GENERIC_CLOSE')}
    onPress={onPress}
    style={({hovered, pressed}) => [styles.close, (hovered || pressed) && styles.touched]}
  >
    <Icon of={X} />
  </Pressable>
)

/**
 * The limits include the padding on both sides: 528 leaves a column of 480, and 816 leaves 768.
 * `scroller` must not grow, or short content would not keep the sheet short.
 */
const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: DravonelWhite,
    boxShadow: SheetShadow,
  },
  inset: {marginHorizontal: 32},
  corner: {width: 48, height: 48, marginTop: 4, marginLeft: 4},
  close: {padding: 12, borderRadius: 24},
  touched: {backgroundColor: Grey},
  fill: {flex: 1},
  scroller: {flexGrow: 0},
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480 + 2 * 24,
    paddingHorizontal: 24,
    paddingTop: 4,
    paddingBottom: 32,
  },
  wide: {maxWidth: 768 + 2 * 24},
  noPadding: {maxWidth: '100%', paddingHorizontal: 0},
})

/*
 * Lays out a form as a scrolling column and places its main button. Fields below reach keepInSight
 * through the NoteInSight context, and the scroll view then moves until their note can be seen.
 * ContentWithAction builds on this: in browsers the button scrolls along after the last field,
 * elsewhere it stands in a bar under the scroll view.
 */
import type {ReactNode} from 'react'
import {ScrollView, type ScrollViewProps, StyleSheet, View} from 'react-native'

import {SafeAreaFoot} from '@/components/safe-area'
import {isWeb} from '@/core/device/platform'
import {DravonelWhite, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {NoteInSight, useScrollToNote} from './note-in-sight'

interface Props extends Pick<ScrollViewProps, 'keyboardShouldPersistTaps'> {
  children: ReactNode
}

export const ScrollContent = ({keyboardShouldPersistTaps, children}: Props) => {
  // The parts of view work together, so they are spread as one: onScroll records the offset,
  // onLayout measures again when the room changes, and the ref scrolls. With an offset of 100 and
  // 40 of the note hidden, the form goes to 140.
  const {keepInSight, view} = useScrollToNote()
  return (
    <ScrollView
      {...view}
      style={styles.scroll}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      keyboardDismissMode="interactive"
      minimumZoomScale={1}
      maximumZoomScale={1}
    >
      <NoteInSight value={keepInSight}>{children}</NoteInSight>
    </ScrollView>
  )
}

interface ContentWithActionProps {
  /** The form's one main button. */
  action: ReactNode
  children: ReactNode
}

/** The fields, and the button that ends the form: on phones within the thumb's reach, else below the last field. */
export const ContentWithAction = ({action, children}: ContentWithActionProps) => (
  <>
    <ScrollContent keyboardShouldPersistTaps="handled">
      {children}
      {isWeb && <View style={styles.below}>{action}</View>}
    </ScrollContent>
    {!isWeb && (
      <View style={styles.bar}>
        {action}
        <SafeAreaFoot room={14} />
      </View>
    )}
  </>
)

/**
 * The scroll view takes the height that the bar leaves, which keeps the bar at the bottom.
 * flexGrow lets short content fill that height.
 */
const styles = StyleSheet.create({
  scroll: {flex: 1},
  /** The fields' own side margins leave 440 of its width. */
  content: {width: '100%', maxWidth: 480, alignSelf: 'center', flexGrow: 1, paddingBottom: 24},
  below: {marginTop: 32, marginHorizontal: SideMargin},
  bar: {
    paddingTop: 12,
    paddingBottom: 14,
    paddingHorizontal: SideMargin,
    borderTopWidth: 1,
    borderTopColor: LightGrey2,
    backgroundColor: DravonelWhite,
  },
})

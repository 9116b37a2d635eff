import {createContext, useCallback, useContext, useEffect, useRef} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent, ScrollView, View} from 'react-native'

import {noOps} from '@/core/async/do-nothing'

/** Gives the form the newest note that tells why something was refused; null once it has gone. */
export const NoteInSight = createContext<(note: View | null) => void>(noOps)

/** For that note. */
export const useNoteInSight = (isNews: boolean) => {
  const note = useRef<View>(null)
  const keepInSight = useContext(NoteInSight)
  useEffect(() => {
    if (!isNews) return
    keepInSight(note.current)
    return () => keepInSight(null)
  }, [isNews, keepInSight])
  return note
}

/** Scrolls a form when its note lies below the end of a small screen, or the keyboard comes to lie above it. */
export const useScrollToNote = () => {
  const ref = useRef<ScrollView>(null)
  const note = useRef<View>(null)
  const offset = useRef(0)

  const onLayout = useCallback(() => {
    const form = ref.current?.getNativeScrollRef()
    note.current?.measureInWindow((_x, top, _width, height) =>
      form?.measureInWindow((_x, start, _width, room) => {
        const hidden = top + height - start - room
        if (hidden > 0) ref.current?.scrollTo({y: offset.current + hidden, animated: false})
      }),
    )
  }, [])
  const keepInSight = useCallback(
    (newest: View | null) => {
      note.current = newest
      onLayout()
    },
    [onLayout],
  )

  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
  }
  return {keepInSight, view: {ref, onLayout, onScroll, scrollEventThrottle: 16}}
}

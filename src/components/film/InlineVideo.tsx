/*
 * Places a film within a text, with a play sign over its first picture until somebody presses it.
 * That press sets a state which the player follows, and the player reports back its shape, its
 * progress and its failures. From the progress come the statistics: one event when playing begins
 * and one when it ends, also if the component goes away in between. A film that fails gives way to
 * a button for another try.
 */
import {useFocusEffect} from '@react-navigation/native'
import Play from 'lucide-react-native/icons/play'
import {useCallback, useEffect, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {trackVideoClosed, trackVideoOpened} from '@/backend/analytics/trackers'
import {Pressable} from '@/components/controls/Pressable'
import {TryAgain} from '@/components/loading/TryAgain'
import {SensitiveText} from '@/components/SensitiveText'
import {isWeb} from '@/core/device/platform'
import {DravonelWhite, GraphiteGrey, LightGrey, Navy} from '@/core/theme/colors'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {Player} from './Player'

interface Props {
  src: string
  /** For the statistics, and for screen readers. */
  articleTitle: string
  /** Called when this device can't show the film. */
  onUnplayable?: () => void
}

/** A film in its place within a text. It stops when another screen opens. */
export function InlineVideo({src, articleTitle, onUnplayable}: Props) {
  const translate = useTranslate()
  // A guess that holds the place until the player reports the real shape.
  const [aspectRatio, setAspectRatio] = useState(16 / 9)
  // What is asked of the player, not what it does. A pause through its own controls leaves this
  // true, so the play sign doesn't come back over the film.
  const [plays, setPlays] = useState(false)
  const [isUnplayable, setUnplayable] = useState(false)
  // Set only while the film plays, so it also tells whether an opening has been reported without
  // its end. A ref, because the cleanup on unmounting must find the newest function and not that
  // of the first render.
  const stopped = useRef<() => void>(undefined)

  // The inner function runs when the screen loses the focus. Without useCallback it would be new
  // at each render, and its cleanup would stop the film right after it began.
  useFocusEffect(useCallback(() => () => setPlays(false), []))
  // A film that was left while it played has ended, too.
  useEffect(() => () => stopped.current?.(), [])

  // Called again and again during play, so only the changes count. With (true, 0), (true, 12) and
  // (false, 40), the first reports the opening, the second only renews the stored function, and
  // the third reports the end at 40 percent. If the component goes after the second, the end is
  // reported at 12.
  const onPlayingChange = (isPlaying: boolean, playedPercent?: number) => {
    const film = {ArticleTitle: articleTitle, VideoSource: src}
    const wasPlaying = Boolean(stopped.current)
    // An unknown position is left out of the event, while 0 is a known one and stays in.
    const report = (percent?: number) =>
      trackVideoClosed({
        ...film,
        ...(percent !== undefined && {VideoPositionPercent: percent}),
      })
    if (isPlaying && !wasPlaying) trackVideoOpened(film)
    if (!isPlaying && wasPlaying) report(playedPercent)
    stopped.current = isPlaying ? () => report(playedPercent) : undefined
  }

  return (
    <View style={[styles.film, {aspectRatio}]}>
      {isUnplayable ? (
        <>
          {isWeb && (
            <SensitiveText style={styles.notice}>
              {translate('VIDEO_PREVIEW_MOBILE_ONLY')}
            </SensitiveText>
          )}
          {/* Nobody tells a film that can't be had at the moment from one that this device doesn't know. */}
          <TryAgain load={async () => setUnplayable(false)} />
        </>
      ) : (
        <Player
          url={src}
          plays={plays}
          onReady={setAspectRatio}
          onPlayingChange={onPlayingChange}
          onClosed={() => setPlays(false)}
          onUnplayable={() => {
            // This takes the player off the screen. Trying again mounts a new one, which loads the
            // address afresh.
            setUnplayable(true)
            onUnplayable?.()
          }}
        />
      )}
      {!plays && !isUnplayable && (
        <Pressable
          aria-label={articleTitle || translate('GENERIC_FILE')}
          onPress={() => setPlays(true)}
          style={[StyleSheet.absoluteFill, styles.middle]}
        >
          <View style={styles.sign}>
            <Play size={28} strokeWidth={2} color={Navy} fill={Navy} />
          </View>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  film: {width: '100%', maxHeight: 640, justifyContent: 'center', backgroundColor: LightGrey},
  middle: {alignItems: 'center', justifyContent: 'center'},
  sign: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: DravonelWhite,
    boxShadow: '0 2px 6px rgba(35, 41, 72, 0.2)',
  },
  notice: {textAlign: 'center', ...NoteText, color: GraphiteGrey},
})

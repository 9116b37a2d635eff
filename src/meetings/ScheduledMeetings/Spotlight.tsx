import {type RefObject, useEffect, useState} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'

import {Pressable} from '@/components/controls/Pressable'
import {Layer} from '@/components/overlays/Layer'
import {SensitiveText} from '@/components/SensitiveText'
import {Cerulean, DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {DialogShadow} from '@/core/theme/shadows'
import {BodyText} from '@/core/theme/text'

interface Place {
  x: number
  y: number
  width: number
  height: number
}

interface Props {
  /** What stays lit while the rest of the screen is dimmed. */
  target: RefObject<View | null>
  /** A first sentence may stand between `<strong>` tags. */
  text: string
  buttonText: string
  onStop: () => void
}

/** Room for the words below what they are about; without it they lie over its lower end. */
const roomForWords = 200

export function Spotlight({target, text, buttonText, onStop}: Props) {
  const {width, height} = useWindowDimensions()
  const [place, setPlace] = useState<Place>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: the target moves when the window changes its size
  useEffect(() => {
    // Where it stands is known when the screen has slid in.
    const timer = setTimeout(
      () =>
        target.current?.measureInWindow((x, y, width, height) => setPlace({x, y, width, height})),
      300,
    )
    return () => clearTimeout(timer)
  }, [target, width, height])
  if (!place) return null

  const [body = '', lead] = text.replace('<strong>', '').split('</strong>').reverse()
  const end = place.y + place.height
  const isRoomy = height - end > roomForWords

  return (
    <Layer isOpen label={[lead, body].filter(Boolean).join(' ')} onRequestClose={onStop}>
      <View
        style={[
          styles.light,
          {left: place.x, top: place.y, width: place.width, height: place.height},
        ]}
      />
      <View style={[styles.words, isRoomy ? {top: end + 12} : {bottom: height - end + 12}]}>
        <SensitiveText style={styles.text}>
          {lead && <SensitiveText style={styles.lead}>{`${lead.trim()}\n`}</SensitiveText>}
          {body.trim()}
        </SensitiveText>
        <Pressable onPress={onStop} style={styles.button}>
          <SensitiveText style={styles.buttonText}>{buttonText}</SensitiveText>
        </Pressable>
      </View>
    </Layer>
  )
}

const text = {...BodyText, color: DravonelBlack}

const styles = StyleSheet.create({
  light: {position: 'absolute', borderRadius: 8, boxShadow: '0 0 0 4000px rgba(0, 0, 0, 0.5)'},
  words: {
    position: 'absolute',
    alignSelf: 'center',
    width: '92%',
    maxWidth: 440,
    padding: 20,
    paddingBottom: 8,
    borderRadius: 16,
    backgroundColor: DravonelWhite,
    boxShadow: DialogShadow,
  },
  text,
  lead: {fontFamily: 'opensans-semibold'},
  button: {
    alignSelf: 'flex-end',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
  },
  buttonText: {
    ...text,
    fontFamily: 'opensans-semibold',
    color: Cerulean,
    textDecorationLine: 'underline',
  },
})

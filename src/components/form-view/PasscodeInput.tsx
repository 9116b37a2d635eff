/*
 * Shows a PIN as six boxes while the digits stay with the owner, as one string. Typed text goes
 * through onChangeText and deleting through onKeyPress, and both hand a whole new string to
 * setPasscode. The length of that string, at the next render, decides which box is current, and an
 * effect then moves the focus there. The boxes themselves hold a "#" or nothing, so what they
 * report has to be read as a hint of what was typed and not as the PIN.
 */
import {useIsFocused} from '@react-navigation/native'
import {useContext, useEffect, useId, useRef} from 'react'
import {StyleSheet, TextInput, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {isDevice, isIOS, isMobileWeb, isWeb} from '@/core/device/platform'
import {
  Cerulean,
  DarkBlue,
  DravonelWhite,
  GraphiteGrey,
  Grey,
  MiddleGrey,
  RedStrong,
} from '@/core/theme/colors'
import {NoOutlineInWeb, SideMargin} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {ErrorRegion} from './ErrorRegion'
import {FormTitleId} from './form-title'
import {useNoteInSight} from './note-in-sight'

interface Props {
  /** Up to six digits. */
  passcode: string
  /**
   * Gets the whole new code, not the digit that was typed.
   */
  setPasscode: (passcode: string) => void
  info?: string
  /**
   * Takes the place of info, and marks the six boxes as invalid.
   */
  error?: string
  editable?: boolean
}

/**
 * The indexes serve as positions in the passcode, and the length is the number of digits a full
 * code has.
 */
const places = [0, 1, 2, 3, 4, 5]

/**
 * Desktop browsers must be sorted out first, since the other two cases ask for a keypad of digits.
 */
const numberKeypad = isWeb && !isMobileWeb ? 'default' : isIOS ? 'number-pad' : 'phone-pad'

/** Six boxes for a PIN. The focus always stands where the next digit goes. */
export function PasscodeInput({passcode, setPasscode, info, error, editable = true}: Props) {
  const translate = useTranslate()
  const isScreenFocused = useIsFocused()
  const titleId = useContext(FormTitleId)
  const notesId = useId()
  const boxes = useRef<(TextInput | null)[]>([])
  // The index of the first empty box: 4 for "1234", which is the fifth box. A full code gives 6,
  // which is no box.
  const next = passcode.length
  /** The digits may be sent again, or the next one begins another try. */
  const isRefused = !!error && editable && next === places.length
  // An error is news when the full code stands refused, or when the owner has emptied the code.
  // Once a new try has its first digit both are false, and the form stops keeping the note in
  // sight.
  const notes = useNoteInSight(isRefused || (!!error && !passcode))
  // With all digits there, the last box keeps the focus, so that they can be deleted.
  const current = Math.min(next, places.length - 1)

  // Runs again when a digit comes or goes, when the boxes are unlocked, and when the person
  // returns to this screen.
  useEffect(() => {
    if (!editable || !isScreenFocused) return
    // The cleanup cancels a focus still waiting, so that digits typed quickly do not send it to a
    // box already passed.
    const turn = setTimeout(() => boxes.current[current]?.focus())
    return () => clearTimeout(turn)
  }, [current, editable, isScreenFocused])

  const onChangeText = (text: string) => {
    // Drops the "#" of a filled box as well as separators: "654 321" gives six digits and replaces
    // whatever was there.
    const digits = text.replace(/\D/g, '')
    // Pasted, or filled in by a password manager.
    if (digits.length === places.length) return setPasscode(digits)
    // Short of a full code, the last character alone counts: "345" after "12" gives "125".
    const typed = text.slice(-1)
    // An emptied box reports "", which also ends here. Deleting is left to onKeyPress, or one
    // Backspace could count twice.
    if (!/\d/.test(typed)) return
    // After a refusal, a 7 typed behind "123456" starts over with "7". Without an error it is
    // dropped, because the code is full.
    if (isRefused) setPasscode(typed)
    else if (next < places.length) setPasscode(passcode + typed)
  }

  const onKeyPress = (key: string) => {
    // Cuts the end of the string, whichever box heard the key. The current box is usually empty,
    // and Backspace changes no text there, so onChangeText would not hear of it.
    if (key === 'Backspace' && isDevice && editable && passcode) setPasscode(passcode.slice(0, -1))
  }

  return (
    <View style={styles.container}>
      <View role="group" aria-labelledby={titleId} style={styles.boxes}>
        {places.map(place => (
          <TextInput
            key={place}
            {...zuvoTestId(`passode-digit-${place + 1}-input`)}
            ref={box => {
              // React passes null when the box goes away, which is why the calls to focus are
              // optional.
              boxes.current[place] = box
            }}
            aria-label={translate('PASSCODE_DIGIT', {digit: place + 1, count: places.length})}
            aria-invalid={!!error}
            aria-describedby={notesId}
            value={place < next ? '#' : ''}
            onChangeText={onChangeText}
            onKeyPress={({nativeEvent}) => onKeyPress(nativeEvent.key)}
            onFocus={() => {
              // Sends the focus on from any other box. The check also ends the chain: the current
              // box gets its own focus event and does nothing.
              if (place !== current) boxes.current[current]?.focus()
            }}
            autoFocus={editable && place === current}
            editable={editable}
            // One stop for the Tab key, or it would never get past the boxes.
            tabIndex={editable && place === current ? 0 : -1}
            keyboardType={numberKeypad}
            autoComplete="off"
            autoCorrect={false}
            style={[
              styles.box,
              editable && place === current && styles.current,
              !editable && styles.locked,
            ]}
          />
        ))}
      </View>
      <View ref={notes} id={notesId}>
        <ErrorRegion>
          {!!error && (
            <SensitiveText {...zuvoTestId('passcodeError')} style={[styles.note, styles.error]}>
              {error}
            </SensitiveText>
          )}
        </ErrorRegion>
        {!error && !!info && <SensitiveText style={styles.note}>{info}</SensitiveText>}
      </View>
    </View>
  )
}

/**
 * Six boxes of 46 and five gaps of 8 need 316 in width. On a narrower screen flexShrink and
 * minWidth 0 let the boxes give way. The current box is made bolder by a shadow and not by a wider
 * border, which would move its content.
 */
const styles = StyleSheet.create({
  container: {marginTop: 36, marginHorizontal: SideMargin},
  boxes: {flexDirection: 'row', justifyContent: 'center', gap: 8},
  box: {
    flexShrink: 1,
    width: 46,
    minWidth: 0,
    minHeight: 56,
    padding: 0,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MiddleGrey,
    backgroundColor: DravonelWhite,
    fontFamily: 'opensans-semibold',
    fontSize: 24,
    color: DarkBlue,
    textAlign: 'center',
    ...NoOutlineInWeb,
  },
  current: {borderColor: Cerulean, boxShadow: `0 0 0 1px ${Cerulean}`},
  locked: {borderWidth: 0, backgroundColor: Grey, cursor: 'auto'},
  note: {
    marginTop: 16,
    marginHorizontal: 12,
    ...NoteText,
    color: GraphiteGrey,
    textAlign: 'center',
  },
  error: {fontFamily: 'opensans-semibold', color: RedStrong},
})

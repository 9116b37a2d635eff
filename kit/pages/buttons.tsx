/*
 * Shows buttons and other small controls side by side in their looks, sizes and states. The rows
 * come from the tables `looks` and `sizes`, and nearly everything pressed does nothing. The
 * exception is the touchable in the last card: it sets `isBusy`, which brings up the loading modal
 * until a timer clears it.
 */
import Video from 'lucide-react-native/icons/video'
import {useEffect, useState} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {Button, type ButtonProps, IconButton} from '@/components/controls/Button'
import {Icon} from '@/components/controls/Icon'
import {SubmitButton} from '@/components/controls/SubmitButton'
import {Touchable} from '@/components/controls/Touchable'
import {InfoBox} from '@/components/InfoBox'
import {LoadingModal, LoadingSpinner} from '@/components/loading'
import {SensitiveText} from '@/components/SensitiveText'
import {noOps} from '@/core/async/do-nothing'
import {BodyText} from '@/core/theme/text'
import {Board, Card} from '../Board'

/**
 * Each look is drawn three times: at rest, disabled and loading. The white button and the one
 * without a style aren't listed, as they stand on coloured grounds of their own below.
 */
const looks: [NonNullable<ButtonProps['buttonStyle']>, string][] = [
  ['primary-color', 'Share'],
  ['primary-dark', 'Share'],
  ['secondary-white', 'Logout'],
  ['secondary-red-on-white', 'Delete'],
  ['grey', 'Edit'],
]
/**
 * `as const` keeps the literal names, which `size` needs; as plain strings they wouldn't fit its
 * type.
 */
const sizes = ['xsmall', 'small', 'medium', 'large', 'xlarge'] as const

/**
 * `IconButton` is given a component, not an element, so the colour is fixed here. Defined outside
 * `Buttons`, it stays the same component from one render to the next and isn't mounted anew.
 */
const WhiteVideo = () => <Icon of={Video} color="#fff" />

export default function Buttons() {
  // Starts as true, so the modal is also seen for the first two seconds after the page opens.
  const [isBusy, setBusy] = useState(true)
  useEffect(() => {
    // When nothing is loading, `timer` is false, and the cleanup turns that into undefined, which
    // `clearTimeout` ignores. The cleanup also stops a running timer if the page is left early.
    // Setting true again while busy changes nothing, so the time isn't extended: a press after 1.5
    // seconds still ends at 2.
    const timer = isBusy && setTimeout(() => setBusy(false), 2000)
    return () => clearTimeout(timer || undefined)
  }, [isBusy])
  return (
    <Board>
      <Card title="Buttons: rest, disabled, loading">
        {looks.map(([buttonStyle, text]) => (
          <View key={buttonStyle} style={styles.row}>
            <Button {...{text, buttonStyle}} size="large" onPress={noOps} />
            <Button {...{text, buttonStyle}} size="large" onPress={noOps} disabled />
            <Button {...{text, buttonStyle}} size="large" onPress={noOps} loading />
          </View>
        ))}
        <View style={[styles.row, styles.pale]}>
          <Button text="White" buttonStyle="white" size="large" onPress={noOps} />
        </View>
        <View style={[styles.row, styles.dark]} dataSet={{ground: 'dark'}}>
          <Button text="None" size="large" onPress={noOps} />
        </View>
      </Card>
      <Card title="Sizes, icon button">
        <View style={[styles.row, styles.low]}>
          {sizes.map(size => (
            <Button
              key={size}
              text={size}
              size={size}
              buttonStyle="primary-color"
              onPress={noOps}
            />
          ))}
          <IconButton icon={WhiteVideo} label="Start video call" onPress={noOps} />
        </View>
        <Button
          text="Weiter zur Terminvereinbarung mit Ihrer Physiotherapeutin"
          buttonStyle="primary-color"
          size="medium"
          wideButton
          onPress={noOps}
        />
      </Card>
      <Card title="Submit: rest, disabled, centred, light">
        <SubmitButton title="Next" onSubmit={noOps} />
        <SubmitButton title="Next" onSubmit={noOps} disabled />
        <SubmitButton title="Next" onSubmit={noOps} align="center" />
        <SubmitButton title="Book an appointment" onSubmit={noOps} light inMarkdown />
      </Card>
      <Card title="Touchable, info box, loading">
        <Touchable onPress={() => setBusy(true)}>
          <SensitiveText style={styles.text}>Load for two seconds</SensitiveText>
        </Touchable>
        <InfoBox>
          <Text style={styles.text}>Only your clinic sees this.</Text>
        </InfoBox>
        <LoadingSpinner />
        <LoadingModal loading={isBusy} />
      </Card>
    </Board>
  )
}

/**
 * `low` lines up the bottoms of buttons of different heights. `pale` and `dark` give a ground to
 * buttons that would hardly show on the white card.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 12},
  low: {alignItems: 'flex-end'},
  pale: {backgroundColor: '#d8eefa', padding: 12, borderRadius: 12},
  dark: {backgroundColor: '#232948', padding: 12, borderRadius: 12},
  text: {...BodyText, color: '#222'},
})

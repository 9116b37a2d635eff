/*
 * The common screen behind the onboarding's invitations. The steps pass in an illustration, text
 * keys, a ground and two handlers; this component translates and lays out, but knows nothing of
 * where the buttons lead. The illustration is either a still image or an animation, and the latter
 * is loaded apart from the screen.
 */
import {type ImageSourcePropType, ScrollView, StyleSheet, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Header, ThemedBackIcon} from '@/components/Header'
import {lazyPart} from '@/components/loading/lazy-part'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {SafeAreaFoot} from '@/components/safe-area'
import {isWeb} from '@/core/device/platform'
import {DravonelBlack, DravonelWhite, Pink, Transparent} from '@/core/theme/colors'
import {type TextKey, useTranslate} from '@/core/translate'
import type {AnimationHandle} from './animation/get-lottie-animation-code'

/**
 * The import stands inside a function, so the animation's module is not loaded along with this
 * one. The words and the button do not depend on it.
 */
const OnboardingAnimation = lazyPart(
  async () => (await import('./OnboardingAnimation')).OnboardingAnimation,
)

/**
 * The keys are also the allowed values of the theme prop, so a new ground only has to be added
 * here.
 */
const grounds = {light: DravonelWhite, pink: Pink}

interface Props {
  /**
   * The type tells which field is there: a handle for an animation, a source for an image.
   * Checking it in the markup is what lets the compiler accept the field.
   */
  illustration:
    | {type: 'lottieAnimation'; handle: AnimationHandle}
    | {type: 'image'; source: ImageSourcePropType}
  textKey: TextKey
  buttonTitleKey: TextKey
  theme: keyof typeof grounds
  /**
   * Puts the word for cancelling in place of the back arrow. Both call goBack, so the caller has
   * to give a handler that fits.
   */
  withCancel?: boolean
  handleFinalAction: () => void
  goBack: () => void
}

/** Invites to a step: a picture, what it is about, and the button that begins it. */
export function OnboardingStepFinal({
  illustration,
  textKey,
  buttonTitleKey,
  theme,
  withCancel = false,
  handleFinalAction,
  goBack,
}: Props) {
  const translate = useTranslate()

  return (
    <View style={[styles.screen, {backgroundColor: grounds[theme]}]}>
      <Header
        leftTitle={withCancel ? translate('GENERIC_CANCEL') : undefined}
        leftIcon={withCancel ? undefined : ThemedBackIcon}
        leftOnPress={goBack}
        customStyle={styles.header}
        showBottomBorder={false}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {illustration.type === 'image' ? (
          <View style={styles.illustration}>
            <Picture source={illustration.source} style={styles.image} />
          </View>
        ) : (
          <View style={[styles.illustration, styles.card]}>
            <View style={styles.animation}>
              <OnboardingAnimation handle={illustration.handle} />
            </View>
          </View>
        )}
        <SensitiveText role="heading" style={styles.message}>
          {translate(textKey)}
        </SensitiveText>
        <View style={styles.button}>
          <Button
            text={translate(buttonTitleKey)}
            buttonStyle="primary-dark"
            size="xlarge"
            wideButton
            onPress={handleFinalAction}
          />
          <SafeAreaFoot room={14} />
        </View>
      </ScrollView>
    </View>
  )
}

/**
 * Image and animation are positioned absolutely and add no height of their own. The room comes
 * from the illustration's style: it starts at 240 and grows into what is left, which works only
 * because the content itself grows to the height of the window. Without that basis a low window
 * would squeeze the picture away. The white card belongs to animations alone and stays visible
 * while one is still loading.
 */
const styles = StyleSheet.create({
  screen: {flex: 1},
  header: {backgroundColor: Transparent},
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 32,
    paddingTop: 8,
    paddingHorizontal: 20,
    paddingBottom: 24,
  },
  /** Takes what the words and the button leave, and scrolls with them in a very low window. */
  illustration: {flexGrow: 1, flexBasis: 240, width: '100%', maxWidth: 720},
  card: {
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: DravonelWhite,
    overflow: 'hidden',
  },
  animation: {position: 'absolute', top: 8, bottom: 8, width: isWeb ? '80%' : '100%'},
  image: {position: 'absolute', width: '100%', height: '100%'},
  message: {
    maxWidth: 720,
    fontFamily: 'quincy-medium',
    fontSize: 25,
    lineHeight: 30,
    textAlign: 'center',
    color: DravonelBlack,
  },
  button: {width: '100%', maxWidth: 440},
})

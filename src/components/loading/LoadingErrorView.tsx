import {type ImageSourcePropType, ScrollView, StyleSheet} from 'react-native'

import {FormButton} from '@/components/form-view/FormButton'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey} from '@/core/theme/colors'
import {BodyText, DialogTitle} from '@/core/theme/text'

interface Props {
  BackgroundImage?: ImageSourcePropType
  title: string
  message: string
  buttonTitle: string
  handleRetry: () => void
}

/** Stands in place of what couldn't be loaded or isn't there, with a way out. */
export const LoadingErrorView = ({
  BackgroundImage,
  title,
  message,
  buttonTitle,
  handleRetry,
}: Props) => (
  <ScrollView contentContainerStyle={styles.content}>
    {BackgroundImage && <Picture source={BackgroundImage} style={styles.picture} />}
    <SensitiveText role="heading" style={styles.title}>
      {title}
    </SensitiveText>
    <SensitiveText style={styles.message}>{message}</SensitiveText>
    <FormButton title={buttonTitle} onPressButton={handleRetry} />
  </ScrollView>
)

const styles = StyleSheet.create({
  content: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 40},
  picture: {width: 177, height: 179, marginBottom: 24},
  title: {paddingHorizontal: 40, ...DialogTitle, textAlign: 'center', color: DravonelBlack},
  message: {
    maxWidth: 520,
    marginTop: 8,
    marginBottom: 24,
    paddingHorizontal: 40,
    ...BodyText,
    textAlign: 'center',
    color: GraphiteGrey,
  },
})

import {useState} from 'react'
import {View} from 'react-native'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {readableOnWhite} from '@/core/theme/contrast'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {LoadingSpinner} from './'

/** Stands in place of what couldn't be loaded. */
export function TryAgain({load}: {load: () => Promise<void>}) {
  const translate = useTranslate()
  const styles = useStyles()
  const [isTrying, setTrying] = useState(false)

  const tryAgain = async () => {
    setTrying(true)
    await load()
    setTrying(false)
  }

  if (isTrying) return <LoadingSpinner />
  return (
    <View style={styles.area}>
      <Touchable onPress={tryAgain} style={styles.button}>
        <SensitiveText style={styles.text}>{translate('GENERIC_TRY_AGAIN')}</SensitiveText>
      </Touchable>
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  area: {alignItems: 'center', padding: 28},
  button: {minHeight: 44, justifyContent: 'center', paddingHorizontal: 12},
  text: {...StrongText, textAlign: 'center', color: readableOnWhite(theme.PrimaryColor)},
}))

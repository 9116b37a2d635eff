import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {DravonelWhite} from '@/core/theme/colors'
import {StrongText} from '@/core/theme/text'
import {ReadOut} from './ReadOut'

/** Tells how things stand, in words on the dark ground. */
export const CallStatus = ({text, testID}: {text: string; testID?: string}) => (
  <View testID={testID} dataSet={{lines: 'even'}} style={styles.status}>
    <ReadOut>
      {/* Browsers even out the lines of a text only where it has no breaks of its own. */}
      {text.split('\n').map(line => (
        <SensitiveText key={line} style={styles.line}>
          {line}
        </SensitiveText>
      ))}
    </ReadOut>
  </View>
)

const styles = StyleSheet.create({
  status: {maxWidth: 440},
  line: {...StrongText, textAlign: 'center', color: DravonelWhite},
})

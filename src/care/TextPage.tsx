import type {ComponentProps, ReactNode} from 'react'
import {ScrollView, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {DravonelWhite, LightGrey} from '@/core/theme/colors'
import {ContentColumn} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'

/** The ground of screens with one long text to write or read. */
export function TextPage({children}: {children: ReactNode}) {
  const styles = useStyles()
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.ground}
      contentContainerStyle={styles.page}
    >
      {children}
    </ScrollView>
  )
}

/** The text field in the middle of such a page. It grows with its text. */
export const TextPageField = (props: ComponentProps<typeof FormView.TextInput>) => (
  <View style={TextColumn}>
    <FormView.TextInput multiline textInputStyle={{maxHeight: undefined}} {...props} />
  </View>
)

export const TextColumn = {alignSelf: 'center', width: '100%', maxWidth: 680} as const

const useStyles = themedStyles(() => ({
  ground: {flex: 1, backgroundColor: LightGrey},
  page: {...ContentColumn, flexGrow: 1, paddingBottom: 48, backgroundColor: DravonelWhite},
}))

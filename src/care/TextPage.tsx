import type {ComponentProps, ReactNode} from 'react'
import {ScrollView, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {type Banner, Banners} from '@/components/overlays/Banners'
import {LightGrey} from '@/core/theme/colors'
import {PageColumn} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'

interface Props {
  banners: Banner[]
  /** Covers the page, but not the header: whoever doesn't want to wait may leave. */
  isBusy: boolean
  children: ReactNode
}

/** The ground of screens with one long text to write or read. */
export function TextPage({banners, isBusy, children}: Props) {
  const styles = useStyles()
  return (
    <View style={styles.ground}>
      <LoadingModal loading={isBusy} />
      <Banners items={banners} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {children}
      </ScrollView>
    </View>
  )
}

/** The text field in the middle of such a page. It has room also in browsers that let no field grow with its text. */
export const TextPageField = (props: ComponentProps<typeof FormView.TextInput>) => (
  <View style={TextColumn}>
    <FormView.TextInput multiline textInputStyle={{minHeight: 300}} {...props} />
  </View>
)

export const TextColumn = {alignSelf: 'center', width: '100%', maxWidth: 680} as const

const useStyles = themedStyles(() => ({
  ground: {flex: 1, backgroundColor: LightGrey},
  page: {...PageColumn, paddingBottom: 48},
}))

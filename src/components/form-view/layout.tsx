import type {ReactNode} from 'react'
import {ScrollView, type ScrollViewProps, StyleSheet, View} from 'react-native'

interface Props extends Pick<ScrollViewProps, 'keyboardShouldPersistTaps'> {
  children: ReactNode
}

export const ScrollContent = ({keyboardShouldPersistTaps, children}: Props) => (
  <ScrollView
    style={styles.scroll}
    contentContainerStyle={styles.content}
    keyboardShouldPersistTaps={keyboardShouldPersistTaps}
    keyboardDismissMode="interactive"
    minimumZoomScale={1}
    maximumZoomScale={1}
  >
    {children}
  </ScrollView>
)

export const ActionsView = ({children}: {children: ReactNode}) => (
  <View style={styles.actions}>{children}</View>
)

// The fields' own side margins leave 440 of it.
const column = {width: '100%', maxWidth: 480, alignSelf: 'center'} as const

const styles = StyleSheet.create({
  scroll: {flex: 1},
  content: {...column, flexGrow: 1, paddingBottom: 24},
  actions: {...column, flex: 1, justifyContent: 'flex-end', paddingBottom: 16},
})

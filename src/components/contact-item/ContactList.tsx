import {FlatList, type FlatListProps, StyleSheet} from 'react-native'

import {isMobileWeb, isWeb} from '@/core/device/platform'
import type {Contact} from '@/state/records/contact'

interface Props
  extends Pick<
    FlatListProps<Contact>,
    | 'renderItem'
    | 'ListHeaderComponent'
    | 'ListEmptyComponent'
    | 'ListFooterComponent'
    | 'ItemSeparatorComponent'
    | 'contentContainerStyle'
  > {
  contacts: Contact[]
}

/** People in a list that may hold a whole phone book. */
export const ContactList = ({contacts, ...props}: Props) => (
  <FlatList
    {...props}
    data={contacts}
    keyExtractor={({id}) => id}
    style={styles.list}
    keyboardShouldPersistTaps="handled"
    // In the browser every scroll counts as a drag, also one that happens while somebody types on the screen above.
    keyboardDismissMode={isWeb ? 'none' : 'on-drag'}
    showsVerticalScrollIndicator={isWeb && !isMobileWeb}
  />
)

const styles = StyleSheet.create({list: {width: '100%'}})

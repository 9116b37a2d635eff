import UserPlus from 'lucide-react-native/icons/user-plus'
import {StyleSheet, View} from 'react-native'

import {ContactItem} from '@/components/contacts'
import {ContactList} from '@/components/contacts/ContactList'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {LightGrey, LightGrey2} from '@/core/theme/colors'
import {PageColumn} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_INVITE_REPRESENTATIVE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {AddContactItem} from '../AddContactItem'
import {useRepresentatives} from '../useRepresentatives'

/** Who works in the workspace, and the way to invite one more. */
export function InvitedRepresentatives({navigation}: ScreenProps) {
  const translate = useTranslate()
  const {representatives, isLoading, hasFailed, load} = useRepresentatives()

  return (
    <View style={styles.screen}>
      <Header
        title={translate('INVITED_REPRESENTATIVES')}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
      />
      <ContactList
        contacts={representatives}
        renderItem={({item}) => <ContactItem contact={item} />}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={Line}
        ListHeaderComponent={
          <AddContactItem
            icon={UserPlus}
            label={translate('INVITED_REPRESENTATIVES_ADD')}
            handlePress={() => navigation.navigate(REPRESENTATIVES_INVITE_REPRESENTATIVE)}
          />
        }
        ListEmptyComponent={isLoading ? LoadingSpinner : null}
        ListFooterComponent={
          hasFailed ? <TryAgain load={load} /> : representatives.length ? Line : null
        }
      />
    </View>
  )
}

const Line = () => <View style={styles.line} />

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  list: PageColumn,
  line: {height: 1, backgroundColor: LightGrey2},
})

/*
 * Shows a person's initials, full name and one identifying line in a centred card. The names go
 * through the shared formatters, and indUser decides which field the last line is taken from.
 */
import {StyleSheet, View} from 'react-native'

import {formatNin} from '@/core/text/nin'
import {formatToFullName, nameToInitials} from '@/core/text/person-names'
import {DravonelBlack, GraphiteGrey, LightGrey2} from '@/core/theme/colors'
import {PersonName} from '@/core/theme/text'
import {Initials} from './pictures/Initials'
import {SensitiveText} from './SensitiveText'

interface Props {
  domain?: {
    firstName?: string
    lastName?: string
    nin?: string
    title?: string
    username?: string
  }
  /**
   * True shows nin through formatNin; false shows title, or username where the title is missing or
   * empty.
   */
  indUser: boolean
}

/** Who is signed in. */
export function UserInfo({domain = {}, indUser}: Props) {
  // The defaults let the card render before any domain is there: both names become empty strings.
  // They stand in for undefined only, so a null would pass through to the formatters.
  const {firstName = '', lastName = '', nin, title, username = ''} = domain
  return (
    <View style={styles.card}>
      <Initials text={nameToInitials(firstName, lastName)} large />
      <SensitiveText style={styles.name}>{formatToFullName(firstName, lastName)}</SensitiveText>
      <SensitiveText style={styles.identity}>
        {indUser ? formatNin(nin) : title || username}
      </SensitiveText>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    width: '90%',
    minHeight: 170,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  name: {
    maxWidth: '100%',
    marginTop: 10,
    ...PersonName,
    color: DravonelBlack,
    textAlign: 'center',
  },
  identity: {
    fontFamily: 'opensans-regular',
    fontSize: 16,
    lineHeight: 22,
    color: GraphiteGrey,
    textAlign: 'center',
  },
})

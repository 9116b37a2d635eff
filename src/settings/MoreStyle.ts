/*
 * Holds the styles of the main settings page, built once when the module loads.
 */
import {StyleSheet} from 'react-native'

import {isIphoneSE} from '@/core/device/platform'
import {DravonelBlack, GraphiteGrey, LightGrey} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {GroupTitle, SmallText} from '@/core/theme/text'

const small = {...SmallText, color: GraphiteGrey}

/**
 * In `logout` the padding counts towards the width, so maxWidth adds it back: with a SideMargin of
 * 16 the box may be 472 wide, which leaves 440 for the button.
 */
export const MoreStyle = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: {
    ...PageColumn,
    paddingBottom: 24,
  },
  title: {
    alignSelf: 'center',
    width: '90%',
    marginTop: isIphoneSE() ? 5 : 40,
    marginBottom: 4,
    ...GroupTitle,
    color: DravonelBlack,
  },
  logout: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 440 + 2 * SideMargin,
    marginTop: 24,
    paddingHorizontal: SideMargin,
  },
  version: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: 8,
    paddingHorizontal: 12,
  },
  versionText: {...small, textDecorationLine: 'underline'},
  copyright: {...small, textAlign: 'center'},
})

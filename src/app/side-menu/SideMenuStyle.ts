/*
 * Holds the menu's width for each platform and the styles that its parts share. The width is
 * chosen once, when the module is loaded, and HomeDrawer gives it to the drawer; the styles are
 * combined in arrays by the components, from the general to the particular.
 */
import {type DimensionValue, StyleSheet} from 'react-native'

import {isIOS, isIphoneSE, isIphoneWithNotch, isWeb} from '@/core/device/platform'
import {DarkBlue, DarkBlue2, DravonelWhite, Navy, WhiteOpacity10} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {ButtonText, RowTitle, SmallLabel} from '@/core/theme/text'

// In the browser it leaves a strip of the page, also when the window changes.
const SideMenuWidthWeb = 'calc(100% - 40px)' as DimensionValue
/**
 * The notch is asked about first: a phone with one gets 347, an iPhone SE 300 and any other 337.
 */
const SideMenuWidthIOS = isIphoneWithNotch() ? 347 : isIphoneSE() ? 300 : 337
const SideMenuWidthAndroid = 337

/**
 * Phones get a fixed number. The browser gets a CSS expression that it works out again as the
 * window changes: 960 in a window of 1000, 760 in one of 800.
 */
export const SideMenuWidth = isWeb
  ? SideMenuWidthWeb
  : isIOS
    ? SideMenuWidthIOS
    : SideMenuWidthAndroid

/**
 * In an array of styles the later one wins, so the wide variants must follow their base: rowWide
 * replaces the side padding of row with 16, and buttonWide sets flexGrow back to 0. Two wide rows
 * of 48.5% take up 97% of the line, and space-between leaves the other 3% as the gap between them.
 * Where a text style is spread, the colour follows it, so that the menu's own colour holds.
 */
export const SideMenuStyle = StyleSheet.create({
  menu: {flex: 1, alignItems: 'center', backgroundColor: DarkBlue},
  column: {flex: 1, width: '100%', maxWidth: 1000},
  wideColumn: {paddingTop: 24},

  header: {
    flexDirection: 'row',
    // With large letters, the cross stands above the title and stays in reach.
    flexWrap: 'wrap-reverse',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: 16,
    paddingLeft: SideMargin,
    paddingRight: 12,
  },
  title: {
    flex: 1,
    maxWidth: '100%',
    fontFamily: 'quincy-medium',
    fontSize: 28,
    lineHeight: 36,
    color: DravonelWhite,
  },
  close: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },

  filterWide: {width: '50%'},
  filterIcon: {position: 'absolute', bottom: 13, left: SideMargin},
  filterText: {paddingLeft: 28, color: DravonelWhite},

  loading: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  list: {flex: 1},
  rows: {paddingVertical: 20},
  rowsWide: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 12,
    paddingHorizontal: SideMargin,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 72,
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    outlineOffset: -2,
    transitionProperty: 'background-color, opacity',
    transitionDuration: '120ms',
  },
  rowWide: {width: '48.5%', paddingHorizontal: 16, borderRadius: 14},
  current: {backgroundColor: WhiteOpacity10},
  hovered: {backgroundColor: 'rgba(255, 255, 255, 0.05)'},
  pressed: {opacity: 0.7},
  name: {...RowTitle, color: DravonelWhite},
  nameArea: {flex: 1, minWidth: 0, alignItems: 'flex-start', gap: 4},
  activate: {
    ...SmallLabel,
    color: DravonelWhite,
    minHeight: 26,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: 8,
    lineHeight: 24,
  },

  footer: {flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: SideMargin},
  button: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: DarkBlue2,
  },
  buttonHovered: {backgroundColor: Navy},
  buttonWide: {flexGrow: 0, minWidth: 180},
  buttonText: {flexShrink: 1, ...ButtonText, color: DravonelWhite},
})

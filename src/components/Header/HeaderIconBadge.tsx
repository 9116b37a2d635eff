/*
 * Shows the tile of the current workspace as a button that opens the drawer. Two selectors feed
 * it: one decides on the dot in the corner, the other gives the unread count that is spoken. The
 * dot says nothing to screen readers, so the count is put into the button's name.
 */
import {DrawerActions, useNavigation} from '@react-navigation/native'
import {View} from 'react-native'
import {useSelector} from 'react-redux'

import {Touchable} from '@/components/controls/Touchable'
import {WorkspaceTile} from '@/components/pictures/WorkspaceTile'
import {DravonelWhite} from '@/core/theme/colors'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {selectOrganization, selectWorkspaceName} from '@/state/organization'
import {HeaderStyle} from './HeaderStyle'
import {selectHasNews, selectUnreadElsewhere} from './select-has-news'

/** The current workspace, and the way to the others. */
export function HeaderIconBadge() {
  const navigation = useNavigation()
  const translate = useTranslate()
  const {logo} = useSelector(selectOrganization)
  const workspaceName = useSelector(selectWorkspaceName)
  // Dot and count come from separate selectors, so don't derive one from the other here: neither
  // is shown to imply the other.
  const hasNews = useSelector(selectHasNews)
  const count = useSelector(selectUnreadElsewhere)
  const name = translate('SIDE_MENU_HEADER_TITLE')
  const styles = useStyles()

  // With a count of 3 the name is the menu's title, a comma and the translated unread text for 3.
  // A count of 0 is falsy and leaves the title alone.
  return (
    <View style={[HeaderStyle.badgeWidth, styles.area]}>
      <Touchable
        aria-label={count ? `${name}, ${translate('GENERIC_UNREAD_COUNT', {count})}` : name}
        hitSlop={{top: 16, bottom: 16, left: 10, right: 16}}
        onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
        style={styles.button}
      >
        <WorkspaceTile name={workspaceName} logo={logo} />
        {hasNews && <View style={styles.dot} />}
      </Touchable>
    </View>
  )
}

/**
 * The styles are made from the theme because the dot has the workspace's secondary colour. The
 * negative offsets let it stick out 4 points over the tile's corner, and the white border sets it
 * off from the logo.
 */
const useStyles = themedStyles(theme => ({
  area: {alignItems: 'flex-start'},
  button: {padding: 0, borderWidth: 0},
  dot: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: DravonelWhite,
    backgroundColor: theme.SecondaryColor,
  },
}))

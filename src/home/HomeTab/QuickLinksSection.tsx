/*
 * Shows the quick links from the store as wrapping tiles and keeps them fresh by polling for as
 * long as the section is on the screen. The fetch gets dispatch and brings its result into the
 * store, from where the selector hands it to the tiles. A press goes through openUrl, which
 * decides whether there is anywhere to go.
 */
import {useLinkTo, useNavigation} from '@react-navigation/native'
import {View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import {fetchQuickLinks} from '@/backend/home/quick-links'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {ignoreError} from '@/core/async/do-nothing'
import {useInterval} from '@/core/async/useInterval'
import {POLLING_INTERVAL_QUICK_LINKS_LIST} from '@/core/settings/constants'
import {DravonelBlack, Grey, LightGrey3} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {SmallLabel} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {navigateToInternalUrl} from '@/navigation/navigation'
import type {Navigation} from '@/navigation/types'
import {useIsWide} from '@/navigation/useIsWide'
import {selectQuickLinks} from '@/state/quick-links'
import type {Dispatch} from '@/state/store/store-access'
import {quickLinkIcon} from './quick-link-icon'
import {Section, type SectionProps} from './Section'

/** Tiles that lead to screens of the app. */
export function QuickLinksSection(props: SectionProps) {
  const dispatch = useDispatch<Dispatch>()
  const navigation = useNavigation<Navigation>()
  const linkTo = useLinkTo()
  const styles = useStyles()
  const isWide = useIsWide()
  const quickLinks = useSelector(selectQuickLinks)
  // The polling belongs to this component, so a layout without quick links does not ask for them
  // from here.
  useInterval(() => {
    // A failed fetch stays silent, as the next round asks again anyway.
    fetchQuickLinks(dispatch).catch(ignoreError)
  }, POLLING_INTERVAL_QUICK_LINKS_LIST)

  // Only paths of the app itself are followed.
  const openUrl = (url?: string) => {
    if (url?.startsWith('/')) navigateToInternalUrl(navigation, linkTo, url)
  }

  return (
    <Section {...props}>
      <View style={[styles.tiles, isWide && styles.wide]}>
        {quickLinks.map(({id, text, iconName, url}) => {
          // Gives an icon for unknown names too, so a new kind of link needs no change here to be
          // shown.
          const icon = quickLinkIcon(iconName)
          return (
            <Pressable key={id} role="link" onPress={() => openUrl(url)} style={styles.tile}>
              {({hovered, pressed}) => (
                <>
                  <View style={[styles.icon, hovered && styles.hovered, pressed && styles.pressed]}>
                    <Icon of={icon} color={styles.iconColor.color} />
                  </View>
                  <SensitiveText style={styles.text}>{text}</SensitiveText>
                </>
              )}
            </Pressable>
          )
        })}
      </View>
    </Section>
  )
}

/**
 * The icon is centred in its tile and leaves (86 - 72) / 2 = 7 on either side. The negative margin
 * of the tiles takes back those 7, so the first icon stands flush with the section's title; change
 * the three numbers together. iconColor is no style of a view: it only carries the colour derived
 * from the theme to the icon, which takes it as a prop.
 */
const useStyles = themedStyles(theme => ({
  tiles: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 4, marginLeft: -7},
  wide: {columnGap: 20},
  tile: {width: 86, alignItems: 'center', marginBottom: 16},
  icon: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: Grey,
  },
  hovered: {backgroundColor: LightGrey3},
  pressed: {opacity: 0.7},
  iconColor: {color: readableOnWhite(theme.PrimaryColor)},
  text: {
    alignSelf: 'stretch',
    marginTop: 4,
    textAlign: 'center',
    ...SmallLabel,
    color: DravonelBlack,
  },
}))

/*
 * Draws the two tabs above the contacts and marks the closed one when its list has news. The
 * unread counts come from the store, while the open tab belongs to the parent: a press only calls
 * setActiveTab, and the new activeTab comes back as a prop.
 */
import {View} from 'react-native'
import {useSelector} from 'react-redux'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  LightGrey,
  LightGrey2,
} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {WhiteColumn} from '@/core/theme/sizes'
import {RowTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {selectCurrentOrganizationUnread} from '@/state/organization-unread-count'
import type {ContactsTab} from './process-contacts'

interface Props {
  activeTab: ContactsTab
  /**
   * Called on every press, also for the tab that is already open.
   */
  setActiveTab: (tab: ContactsTab) => void
}

export function ContactsSwitch({activeTab, setActiveTab}: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  const {messages, requests} = useSelector(selectCurrentOrganizationUnread)

  // The news is a text when its count is above 0 and false otherwise. The inbox counts messages,
  // and the contacts tab only tells that there are requests, not how many.
  const tabs = [
    {
      tab: 'inbox',
      title: translate('CONTACT_LIST_TAB_TITLE_INBOX'),
      news: messages > 0 && translate('GENERIC_UNREAD_COUNT', {count: messages}),
    },
    {
      tab: 'contacts',
      title: translate('CONTACT_LIST_TAB_TITLE_CONTACTS'),
      news: requests > 0 && translate('CONTACT_LIST_REQUEST'),
    },
  ] as const

  return (
    <View role="tablist" style={styles.tabs}>
      {tabs.map(({tab, title, news}) => {
        const isActive = tab === activeTab
        // The open tab shows no dot, since its list is already in view. With 2 messages, 1 request
        // and the inbox open, only the contacts tab gets one. The dot itself is silent to a screen
        // reader, so the same condition adds the news to the label.
        const hasDot = Boolean(news) && !isActive
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={isActive}
            aria-label={hasDot ? `${title}, ${news}` : title}
            onPress={() => setActiveTab(tab)}
            style={({hovered}) => [styles.tab, hovered && !isActive && styles.hovered]}
          >
            <SensitiveText numberOfLines={1} style={[styles.title, isActive && styles.activeTitle]}>
              {title}
            </SensitiveText>
            {hasDot && <View style={styles.dot} />}
            {isActive && <View style={styles.line} />}
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * Both tabs take an equal share through flex, and the title may shrink so that a long translation
 * leaves room for the dot. The outline is drawn 2 inside the edge, where neighbours can't cover
 * it. The line's bottom of -1 matches the border's width of 1, so the two change together.
 */
const useStyles = themedStyles(theme => ({
  tabs: {
    ...WhiteColumn,
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
    outlineOffset: -2,
  },
  hovered: {backgroundColor: LightGrey},
  title: {flexShrink: 1, ...RowTitle, color: GraphiteGrey},
  activeTitle: {color: DravonelBlack},
  dot: {
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: DravonelWhite,
    backgroundColor: theme.SecondaryColor,
  },
  /** Lies over the border below. */
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -1,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: readableOnWhite(theme.PrimaryColorAlternate),
  },
}))

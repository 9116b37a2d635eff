/*
 * Renders a column of headers, one for each entry in a table of props, to compare titles, icons,
 * counts and long texts side by side. On mount it puts one organization into the store, in both
 * the login state and the organization state. The action sheet host sits beside the column, inside
 * the same navigation container, to show the sheet that the first header's plus opens.
 */
import {NavigationContainer} from '@react-navigation/native'
import CirclePlus from 'lucide-react-native/icons/circle-plus'
import NotebookPen from 'lucide-react-native/icons/notebook-pen'
import Video from 'lucide-react-native/icons/video'
import {useEffect} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {useDispatch} from 'react-redux'
import {Header, type HeaderProps, ThemedBackIcon} from '@/components/Header'
import {ActionSheetHost} from '@/components/overlays/ActionSheetHost'
import {noOps} from '@/core/async/do-nothing'
import {updateOrganization} from '@/state/login-state'
import {organizationSuccess} from '@/state/organization'

/**
 * Copy and edit carry a no-op, while delete and cancel have no onPress at all, so whatever handles
 * a choice has to accept items without a handler.
 */
const post: HeaderProps['actionSheetItems'] = [
  {id: 'copy', translation: 'ARTICLE_DETAIL_ACTION_TITLE_COPY_LINK', onPress: noOps},
  {id: 'edit', translation: 'ARTICLE_DETAIL_ACTION_TITLE_EDIT', onPress: noOps},
  {id: 'delete', translation: 'ARTICLE_DETAIL_ACTION_TITLE_DELETE', destructive: true},
  {id: 'cancel', translation: 'GENERIC_CANCEL'},
]

const search = (
  <View style={{height: 36, marginHorizontal: 16, borderRadius: 10, backgroundColor: '#eeeeef'}} />
)

/**
 * Spread into several entries so that the icon and its handler stay together.
 */
const back = {leftIcon: ThemedBackIcon, leftOnPress: noOps}

/**
 * The first two entries differ only in what accompanies the plus: action sheet items or a search
 * component. The long German entry tests how title, count and both side labels share the width.
 */
const headers: HeaderProps[] = [
  {
    title: 'Harbour Street Clinic',
    showOrgSwitcher: true,
    rightIcon: CirclePlus,
    actionSheetItems: post,
  },
  {
    title: 'Harbour Street Clinic',
    showOrgSwitcher: true,
    rightIcon: CirclePlus,
    searchComponent: search,
  },
  {title: 'Notifications', ...back},
  {
    title: 'Elsa Nyström',
    subTitle: '19620314-2285',
    titleOnPress: noOps,
    ...back,
    rightIcon: NotebookPen,
    rightLabel: 'Notes',
    rightSecondIcon: Video,
    rightSecondLabel: 'Start video call',
  },
  {
    title: 'New message',
    subTitleWithCount: {count: 3, text: 'recipients'},
    leftTitle: 'Cancel',
    rightTitle: 'Send',
  },
  {
    title: 'Physiotherapie und Rehabilitation Westliche Vorstadt',
    subTitleWithCount: {count: 12, text: 'Empfängerinnen'},
    leftTitle: 'Abbrechen',
    rightTitle: 'Speichern',
    rightTitleStyle: {color: '#868686'},
  },
  {title: 'Left, without a line', titleCentered: false, showBottomBorder: false, ...back},
]

export default function Headers() {
  const dispatch = useDispatch()
  // Effects run after the first render, so the headers are drawn once with whatever organization
  // the store held before, then again if they read the values set here.
  useEffect(() => {
    dispatch(
      updateOrganization({uuid: 'harbour', name: 'Harbour Street Clinic', languageCode: 'en'}),
    )
    // The cast lets a record with only id and name pass the type check; other fields read from it
    // will be undefined. The id matches the uuid dispatched above.
    dispatch(organizationSuccess({id: 'harbour', name: 'Harbour Street Clinic'} as never))
  }, [dispatch])

  // Keys come from the serialised props, and JSON drops functions. Two entries that differ only in
  // a handler would therefore get the same key, so give each a distinct title, text or flag.
  return (
    <NavigationContainer>
      <View style={styles.page}>
        {headers.map(props => (
          <Header key={JSON.stringify(props)} {...props} />
        ))}
        <Text style={styles.text}>The first one's plus opens an action sheet.</Text>
      </View>
      <ActionSheetHost />
    </NavigationContainer>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, gap: 12, backgroundColor: '#f4f4f4', overflow: 'scroll'},
  text: {fontFamily: 'opensans-regular', fontSize: 15, padding: 20},
})

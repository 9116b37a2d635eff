/*
 * Shows the home screen with its side drawer and tabs, filled from made-up data instead of a
 * server. The query string is read once at load and decides the role and the number of
 * organizations. From these a list of store actions is built, and the page dispatches them in
 * order after mounting. Header, drawer and tabs are thus first rendered before that data arrives.
 */
import {NavigationContainer} from '@react-navigation/native'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'
import {TabNavigator as IndividualTabs} from '@/app/individual/TabNavigator'
import {TabNavigator as RepresentativeTabs} from '@/app/representative/TabNavigator'
import {HomeDrawer} from '@/app/side-menu/HomeDrawer'
import {Header} from '@/components/Header'
import {invitationsSuccess} from '@/state/invitations'
import {updateRoleAndOrganization, updateSession, updateUserInfo} from '@/state/login-state'
import {organizationSuccess} from '@/state/organization'
import {updateOrganizationUnreadMap} from '@/state/organization-unread-count'
import {organizationsSuccess} from '@/state/organizations'
import {updateWorkspaceLoading} from '@/state/workspace'

// &patient shows the other role, &few a short list without the filter field.
const query = new URLSearchParams(location.search)
/**
 * Only the presence of the parameter counts, so &patient=false also selects the patient role.
 */
const isPatient = query.has('patient')

/**
 * With &few the slice keeps the first three names; otherwise its end is undefined, which keeps all
 * eight. The first name is used as the current organization, so the list must not be empty.
 */
const names = [
  'Harbour Street Clinic',
  'Bay Dental Care',
  'Lund Physio',
  'North Quay Midwives',
  'Physiotherapie und Rehabilitationssportgemeinschaft Westliche Vorstadt am Hafen',
  'NEW_WORKSPACE',
  'Parkside Speech Therapy',
  'Westgate Nutrition',
].slice(0, query.has('few') ? 3 : undefined)
/**
 * Matched to the names by position, so both lists need the same order. With &few only 4, 3 and 0
 * are used.
 */
const unread = [4, 3, 0, 120, 12, 0, 1, 0]

/**
 * The index serves as both id and uuid, so the first organization is "0", the value the current
 * organization is set to below.
 */
const organizations = names.map((name, index) => ({
  id: `${index}`,
  uuid: `${index}`,
  name,
  createdAt: '',
}))
const role = isPatient ? 'ORGANIZATION_INDIVIDUAL' : 'ORGANIZATION_REPRESENTATIVE'

/**
 * The unread map is keyed by organization id, giving for example "3": {total: 120, messages: 0,
 * requests: 0}. A name added without a count falls back to 0.
 */
const fill = [
  updateSession({
    userUuid: 'amira',
    passCodeTokensByRole: [{role, userUuidForRole: 'amira', organizations}] as never,
  }),
  updateRoleAndOrganization({roleType: role, organization: {uuid: '0', name: names[0]}}),
  updateUserInfo({firstName: 'Amira'}),
  organizationSuccess({id: '0', name: names[0]} as never),
  organizationsSuccess(organizations),
  invitationsSuccess([{invitationId: 'i', organizationName: 'Southside Rehab'} as never]),
  updateOrganizationUnreadMap(
    Object.fromEntries(
      organizations.map(({id}, index) => [
        id,
        {total: unread[index] ?? 0, messages: 0, requests: 0},
      ]),
    ),
  ),
  updateWorkspaceLoading(false),
]

/**
 * Kept at module level so that its identity is stable; a component created inside Home would be a
 * new type on each render, and React would remount the tabs and lose their state.
 */
const Page = () => (
  <View style={styles.page}>
    <Header showOrgSwitcher title={names[0]} />
    {isPatient ? <IndividualTabs /> : <RepresentativeTabs />}
  </View>
)

export default function Home() {
  const dispatch = useDispatch()
  useEffect(() => {
    for (const action of fill) dispatch(action)
  }, [dispatch])
  return (
    <NavigationContainer>
      <HomeDrawer name="home" tabs={Page} />
    </NavigationContainer>
  )
}

const styles = StyleSheet.create({page: {flex: 1, backgroundColor: '#fff'}})

/*
 * Puts the Home tab together from what useHomeTab has worked out: which sections to show and in
 * what order, whether to wait, and whether to offer another try. A name in that list is turned
 * into its component by the table below, and the component fetches its own content from the store.
 * The spinner, the sections and the offer are decided apart from each other, so the first steps
 * can stand above the offer when the layout is missing.
 */
import {ScrollView, View} from 'react-native'

import {CalendarUpdatedBanner} from '@/components/calendar-settings/CalendarUpdatedBanner'
import {Header} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {LightGrey} from '@/core/theme/colors'
import {PageColumn} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'
import {Clinic} from './Clinic'
import {GetStartedSection} from './GetStartedSection'
import {QuickLinksSection} from './QuickLinksSection'
import {SectionMargin} from './Section'
import {useHomeTab} from './useHomeTab'
import {AboutWorkspaceSection, MyWorkspaceSection} from './workspace-cards'

/**
 * The keys are the names that orderSections gives out, and a name added there needs its component
 * here. A section gets only a title and whether to hide its border.
 */
const sections = {
  getStarted: GetStartedSection,
  testimonials: MyWorkspaceSection,
  discover: AboutWorkspaceSection,
  quickLinks: QuickLinksSection,
}

/** The professional's first screen: the clinic's page, the first steps, and what else there is to do and to know. */
export function HomeTab() {
  const {organization, shownSections, isLayoutMissing, ...home} = useHomeTab()
  const styles = useStyles()

  return (
    <View style={styles.screen}>
      <Header title={home.title} showOrgSwitcher showBottomBorder />
      <CalendarUpdatedBanner />
      <ScrollView nestedScrollEnabled contentContainerStyle={styles.page}>
        {home.shouldShowClinic && <Clinic organization={organization} />}
        {home.isLoading && <LoadingSpinner />}
        <View style={styles.sections}>
          {shownSections.map(({name, title}, index) => {
            // The capital letter matters: JSX would take a lowercase name for a built-in element.
            const Section = sections[name]
            return (
              <Section key={name} title={title} hideBorder={index === shownSections.length - 1} />
            )
          })}
          {isLayoutMissing && <TryAgain load={home.loadLayout} />}
        </View>
      </ScrollView>
    </View>
  )
}

const useStyles = themedStyles(() => ({
  screen: {flex: 1, backgroundColor: LightGrey},
  page: {...PageColumn, paddingBottom: 16},
  sections: {paddingHorizontal: SectionMargin},
}))

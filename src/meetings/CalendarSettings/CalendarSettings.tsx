/*
 * Lays out the booking hours below a header that saves or cancels. A single call of
 * useCalendarSettings supplies both: the header takes onCancel, onSave and saveEnabled, and
 * BookingHours gets the whole object to show and change the hours.
 */
import {StyleSheet, View} from 'react-native'

import {BookingHours, CalendarBanners} from '@/components/calendar-settings'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useCalendarSettings} from './useCalendarSettings'

/** When patients can book the professional on the clinic's page. */
export function CalendarSettings(props: ScreenProps) {
  const calendar = useCalendarSettings(props)
  const translate = useTranslate()

  // The header and the banners stand outside ScrollContent, so they keep their place while the
  // hours scroll. The submit button wants to know when it is disabled, hence the negated
  // saveEnabled.
  return (
    <FormView>
      <LoadingModal loading={calendar.loading} />
      <FormView.SubmitHeader
        title={translate('CALENDAR_SETTINGS_TITLE')}
        cancelTitle={translate('GENERIC_CANCEL')}
        onCancel={calendar.onCancel}
        submitTitle={translate('GENERIC_SAVE')}
        submitDisabled={!calendar.saveEnabled}
        onSubmit={calendar.onSave}
      />
      <CalendarBanners />
      <FormView.ScrollContent>
        <View style={styles.controls}>
          <BookingHours calendar={calendar} />
        </View>
      </FormView.ScrollContent>
    </FormView>
  )
}

const styles = StyleSheet.create({
  controls: {marginHorizontal: SideMargin, marginTop: 24},
})

/*
 * Shows one shared template on a screen of its own, beneath a header that leads back. The hook
 * takes the message from the route and gives the template, the patient, a failure flag and a
 * loader; the screen keeps no state itself. A template is drawn as soon as it is there, a spinner
 * turns while there is neither template nor failure, and a failure puts an alert above the
 * content.
 */
import {ScrollView, StyleSheet, View} from 'react-native'
import {TemplateView} from '@/care/templates/TemplateView'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, LightGrey, LightRed} from '@/core/theme/colors'
import {PageColumn} from '@/core/theme/sizes'
import {LargeBodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {MESSAGE_TEMPLATE_DETAIL} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useSharedTemplate} from './useSharedTemplate'

/** The template behind a message, filled in for its patient. */
export function PreviewScreenDetail({
  navigation,
  route,
}: ScreenProps<typeof MESSAGE_TEMPLATE_DETAIL>) {
  const translate = useTranslate()
  // The route may come without params. The hook then gets no message, begins as failed and gives
  // no load, so the alert stands alone, with neither spinner nor retry.
  const {template, patient, hasFailed, load} = useSharedTemplate(route.params?.message)
  return (
    <View style={styles.screen}>
      <Header
        title={template?.title}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
      />
      {hasFailed && (
        <SensitiveText role="alert" style={styles.error}>
          {translate('SYSTEM_MESSAGE_TEMPLATE_DETAIL_ERROR')}
        </SensitiveText>
      )}
      <ScrollView style={styles.column} contentContainerStyle={styles.content}>
        {template && <TemplateView template={template} patient={patient} />}
        {!template && !hasFailed && <LoadingSpinner />}
        {!template && hasFailed && load && <TryAgain load={load} />}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: {...PageColumn, flex: 1},
  content: {flexGrow: 1},
  error: {
    padding: 14,
    ...LargeBodyText,
    textAlign: 'center',
    color: DravonelBlack,
    backgroundColor: LightRed,
  },
})

/*
 * Shows the clinic's page in a frame, with a loading modal above it and a bar for finishing below.
 * `usePreview` supplies the address and the loading state, and is told through
 * `handleWebViewLoaded` when the frame has ended loading.
 */
import {StyleSheet, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {PageFrame} from '@/components/page-frame/PageFrame'
import type {ScreenProps} from '@/navigation/types'
import {StepBar, StepNumber} from './StepBar'
import {usePreview} from './usePreview'

/** The clinic's page as patients see it. */
export function PreviewScreen(props: ScreenProps) {
  // The preview is the last step, so the total serves as its own number too: 3 of 3, for instance.
  const {translate, totalSteps, ...preview} = usePreview(props)
  const title = translate('CLINIC_PAGE_PREVIEW_TITLE')

  return (
    <FormView notAvoiding>
      <LoadingModal loading={preview.isLoading} />
      <FormView.Header title={title} onBack={preview.handleGoBack} showBottomBorder={false} />
      <View style={styles.page}>
        <PageFrame url={preview.previewUrl} title={title} onLoadEnd={preview.handleWebViewLoaded} />
        <StepBar isOverlay title={translate('GENERIC_DONE')} onSubmit={preview.handleDone}>
          <StepNumber step={totalSteps} total={totalSteps} />
        </StepBar>
      </View>
    </FormView>
  )
}

/**
 * Fills the space below the header; the overlay bar is positioned against this view's lower edge.
 */
const styles = StyleSheet.create({page: {flex: 1}})

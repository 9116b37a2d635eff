import formLoadError from '@/_assets/images/form-load-error.svg'
import {LoadingSpinner} from '@/components/loading'
import {LoadingErrorView} from '@/components/loading/LoadingErrorView'
import {useTranslate} from '@/core/translate'

interface Props {
  hasFailed: boolean
  refresh: () => void
}

/** Stands in the place of a form until that is there. */
export function FormLoading({hasFailed, refresh}: Props) {
  const translate = useTranslate()
  if (!hasFailed) return <LoadingSpinner />
  return (
    <LoadingErrorView
      BackgroundImage={formLoadError}
      title={translate('FORM_LOAD_ERROR_TITLE')}
      message={translate('FORM_LOAD_ERROR_MESSAGE')}
      buttonTitle={translate('FORM_LOAD_ERROR_BUTTON')}
      handleRetry={refresh}
    />
  )
}

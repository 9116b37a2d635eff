import {TryAgain} from '@/components/loading/TryAgain'
import {Modal, ModalHeader} from '@/components/Modal'
import {useTranslate} from '@/core/translate'

interface Props {
  onClose: () => void
  retry: () => Promise<void>
}

/** In place of a sheet that can't be fetched without a connection. */
export function FailedSheet({onClose, retry}: Props) {
  const translate = useTranslate()
  return (
    <Modal onClose={onClose} label={translate('GENERIC_TRY_AGAIN')}>
      <ModalHeader title="" leftOnPress={onClose} />
      <TryAgain load={retry} />
    </Modal>
  )
}

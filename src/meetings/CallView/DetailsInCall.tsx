/*
 * Lays MeetingDetails in an Overlay over the dimmed call: visible goes to the Overlay alone, the
 * other props go on to MeetingDetails, and a close request calls the same onClose, or noOps
 * without one.
 */
import type {ComponentProps} from 'react'

import {Overlay} from '@/components/overlays/Overlay'
import {noOps} from '@/core/async/do-nothing'
import {BlackOpacity40} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {MeetingDetails} from '@/meetings/MeetingDetails'

interface Props extends ComponentProps<typeof MeetingDetails> {
  visible: boolean
}

/** The meeting's details over its running call. */
export const DetailsInCall = ({visible, ...details}: Props) => (
  <Overlay
    visible={visible}
    ground={BlackOpacity40}
    label={useTranslate()('MEETING_SHARE')}
    onRequestClose={details.onClose ?? noOps}
  >
    <MeetingDetails {...details} isOverlay />
  </Overlay>
)

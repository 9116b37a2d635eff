/*
 * Types the props of the call screen by its route.
 */
import type {MEETING_CALL} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'

export type CallViewProps = ScreenProps<typeof MEETING_CALL>

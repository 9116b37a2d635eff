/*
 * Builds the action that opens a modal, without dispatching it; omitted params become an empty
 * object.
 */
import type {ActionModalName, ParamsOf} from './action-modal-props'

export const showActionModal = <Name extends ActionModalName>(
  contentComponent: Name,
  ...[params]: ParamsOf<Name>
) => ({type: 'SHOW_ACTION_MODAL', payload: {contentComponent, params: params ?? {}}})

/*
 * Keeps one flag that tells whether an action sheet is open; opening or closing twice in a row
 * changes nothing further.
 */
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export const actionSheetReducer = createReducer(
  {open: false},
  {
    ACTION_SHEET_OPEN: () => ({open: true}),
    ACTION_SHEET_CLOSED: () => ({open: false}),
  },
)

export const actionSheetOpen = () => ({type: 'ACTION_SHEET_OPEN'})
export const actionSheetClosed = () => ({type: 'ACTION_SHEET_CLOSED'})

export const selectActionSheetOpen = (state: RootState) => state.actionSheet.open

import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/**
 * Asks for consent before something sensitive is done: a file opened or shared, something exported or deleted. Any
 * screen can open one. It closes with either answer.
 */
export interface FilePrompt {
  title: string
  message: string
  cancelText: string
  confirmText: string
  destructiveAction?: boolean
  onPromptAccepted: () => void
  rejectPrompt?: () => void
}

type OpenPrompt = FilePrompt | false

export const filePromptReducer = createReducer(false as OpenPrompt, {
  FILE_PROMPT_OPEN: (_, prompt: FilePrompt): OpenPrompt => ({...prompt}),
  FILE_PROMPT_ACCEPT: (): OpenPrompt => false,
})

export const filePromptOpen = (prompt: FilePrompt) => ({type: 'FILE_PROMPT_OPEN', payload: prompt})
/** Closes the prompt, whichever answer was given. */
export const filePromptClose = () => ({type: 'FILE_PROMPT_ACCEPT'})

export const selectFilePrompt = (state: RootState) => state.filePrompt

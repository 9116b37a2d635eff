/*
 * Turns the prompt that is held in the store into an alert with two answers, and draws nothing
 * itself. Either answer closes the prompt in the store and then calls the prompt's own callback,
 * if it has one.
 */
import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {filePromptClose, selectFilePrompt} from '@/state/file-prompt'
import {alertService} from './alert-service'

/** Raises an alert for each prompt that a screen opens. */
export function FileOpenPrompt() {
  const dispatch = useDispatch()
  const prompt = useSelector(selectFilePrompt)

  useEffect(() => {
    if (!prompt) return
    const {title, message, cancelText, confirmText, destructiveAction} = prompt
    const closeAnd = (next?: () => void) => () => {
      // Closed before the callback runs, so that a prompt opened by the callback isn't closed
      // right away.
      dispatch(filePromptClose())
      next?.()
    }
    alertService(
      {
        title,
        message,
        buttons: [
          {text: cancelText, style: 'cancel', onPress: closeAnd(prompt.rejectPrompt)},
          {
            text: confirmText,
            style: destructiveAction ? 'destructive' : undefined,
            onPress: closeAnd(prompt.onPromptAccepted),
          },
        ],
        options: {cancelable: false},
      },
      dispatch,
    )
  }, [prompt, dispatch])

  return null
}

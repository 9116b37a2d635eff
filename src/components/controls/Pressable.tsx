import {type ComponentProps, useId} from 'react'
// biome-ignore lint/style/noRestrictedImports: the one that all others come from
import {Pressable as PlainPressable} from 'react-native'

import {isWeb} from '@/core/device/platform'
import {notePress} from './double-press'
import {dealWithPress, noteLanding} from './landing'

type Props = ComponentProps<typeof PlainPressable>

/** Browsers press their own links and fields by these keys, but not those that are drawn. */
const missingKeys: {[role in string]?: string} = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  tab: ' ',
}

/** By these they choose among a group of their own radio buttons. */
const steps: {[key in string]?: number} = {ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1}

const chooseNeighbour = (choice: HTMLElement, step: number) => {
  const group = choice.closest('[role=radiogroup]')
  const choices = [...(group?.querySelectorAll<HTMLElement>('[role=radio]') ?? [])]
  const next = choices.at((choices.indexOf(choice) + step) % choices.length)
  next?.focus()
  next?.click()
}

/** The second half of a double click would mark a word of what the first has opened. */
const keepTextUnmarked = () => {
  const onMouseDown = (event: MouseEvent) => event.detail > 1 && event.preventDefault()
  document.addEventListener('mousedown', onMouseDown, {capture: true, once: true})
}

/** All that can be pressed is one of these: a button, unless `role` says otherwise. */
export function Pressable(props: Props) {
  const {role = '', accessible = true, disabled, onPress, onKeyDown, 'aria-label': name} = props
  const id = useId()

  const land = (event: {nativeEvent: unknown}) => noteLanding(id, event)
  const press: Props['onPress'] = event => {
    // "Select all" that becomes "Deselect" is another button, which the second half must not press.
    const {isSecond, isStray} = notePress(`${id} ${name}`, event.nativeEvent ?? {})
    // Whoever double-clicks a box wants it ticked, not ticked and cleared.
    if (isStray || (isSecond && role === 'checkbox')) return
    if (isWeb) keepTextUnmarked()
    dealWithPress(id, event.nativeEvent ?? {}, () => onPress?.(event))
  }
  const pressByKey: Props['onKeyDown'] = event => {
    onKeyDown?.(event)
    const step = role === 'radio' && steps[event.key]
    if (step) {
      event.preventDefault()
      chooseNeighbour(event.currentTarget as never, step)
    }
    const isMissing = event.key === missingKeys[role] && event.target === event.currentTarget
    if (disabled || !isMissing || event.repeat) return
    event.preventDefault()
    dealWithPress(id, {detail: 0}, () => onPress?.(event as never))
  }
  return (
    <PlainPressable
      role={accessible ? 'button' : undefined}
      {...props}
      // Browsers' `onPressIn` comes late, and for keys, too.
      onPointerDown={isWeb ? land : undefined}
      onPressIn={isWeb ? undefined : land}
      onPress={press}
      onKeyDown={isWeb ? pressByKey : undefined}
    />
  )
}

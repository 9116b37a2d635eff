import type {ComponentProps} from 'react'
import {Pressable as PlainPressable} from 'react-native'

import {isWeb} from '@/core/device/platform'

type Props = ComponentProps<typeof PlainPressable>

/** Browsers press their own links and fields by these keys, but not those that are drawn. */
const missingKeys: {[role in string]?: string} = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  tab: ' ',
}

/** All that can be pressed is one of these: a button, unless `role` says otherwise. */
export function Pressable(props: Props) {
  const {role = '', accessible = true, disabled, onPress, onKeyDown} = props
  const pressByKey: Props['onKeyDown'] = event => {
    onKeyDown?.(event)
    const isMissing = event.key === missingKeys[role] && event.target === event.currentTarget
    if (disabled || !isMissing || event.repeat) return
    event.preventDefault()
    onPress?.(event as never)
  }
  return (
    <PlainPressable
      role={accessible ? 'button' : undefined}
      {...props}
      onKeyDown={isWeb ? pressByKey : undefined}
    />
  )
}

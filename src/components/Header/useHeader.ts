import type {ReactElement} from 'react'
import {Keyboard, type StyleProp, type TextStyle, type ViewStyle} from 'react-native'

import type {IconShape} from '@/components/controls/Icon'
import {useActionSheet} from '@/components/overlays/useActionSheet'
import {type TextKey, useTranslate} from '@/core/translate'

export interface HeaderActionSheetItem {
  id: string
  translation: TextKey
  onPress?: () => void
  destructive?: boolean
}

export interface HeaderProps {
  title?: string
  subTitle?: string
  subTitleWithCount?: {count: number; text: string}
  titleCentered?: boolean
  titleOnPress?: () => void

  leftIcon?: IconShape
  leftTitle?: string
  leftOnPress?: () => void

  rightIcon?: IconShape
  rightTitle?: string
  rightTitleStyle?: StyleProp<TextStyle>
  rightOnPress?: () => void
  rightDisabled?: boolean
  /** What the right button offers instead of `rightOnPress`. The last one is always cancel. */
  actionSheetItems?: HeaderActionSheetItem[]
  rightSecondIcon?: IconShape
  rightSecondOnPress?: () => void

  /** What an icon's button does, in words, for those who can't see it. */
  leftLabel?: string
  rightLabel?: string
  rightSecondLabel?: string

  showOrgSwitcher?: boolean
  showBottomBorder?: boolean
  searchComponent?: ReactElement
  customStyle?: StyleProp<ViewStyle>
}

/** The right button's press: a choice of actions where the screen gives some. */
export function useHeader({actionSheetItems = [], rightOnPress}: HeaderProps) {
  const translate = useTranslate()
  const showActionSheetWithOptions = useActionSheet()

  const showActions = () => {
    const cancelButtonIndex = actionSheetItems.length - 1
    Keyboard.dismiss()
    showActionSheetWithOptions(
      {
        options: actionSheetItems.map(({translation}) => translate(translation)),
        destructiveButtonIndex: actionSheetItems.findLastIndex(({destructive}) => destructive),
        cancelButtonIndex,
      },
      index => {
        if (index !== cancelButtonIndex) actionSheetItems[index]?.onPress?.()
      },
    )
  }

  return {rightButtonPressed: actionSheetItems.length > 0 ? showActions : rightOnPress}
}

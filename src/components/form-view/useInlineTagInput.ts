import {useState} from 'react'

import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {useTagList} from './useTagList'

interface Options {
  initialTags?: string[]
  takesEmptyList?: boolean
  onChange?: (tags: string[]) => void
  onTextChange?: (text: string) => void
}

export const useInlineTagInput = (options: Options) => {
  const translate = useTranslate()
  const theme = useTheme()
  const {tags, addTag, removeTag} = useTagList(options)
  const [text, setText] = useState('')

  const type = (next: string) => {
    setText(next)
    options.onTextChange?.(next)
  }

  const commit = (tag: string) => {
    addTag(tag)
    type('')
  }

  /** A blank ends a tag; what was pasted behind it is dropped. */
  const onChangeText = (next: string) => {
    const blank = next.indexOf(' ')
    if (blank < 0) type(next)
    else commit(next.slice(0, blank))
  }

  const onSubmitText = () => commit(text)

  return {translate, theme, text, onChangeText, onSubmitText, tags, removeTag}
}

import {useState} from 'react'

import {useTheme} from '@/core/theme/ThemeProvider'
import {useTranslate} from '@/core/translate'
import {useTagList} from './useTagList'

/** In letters. */
export const longestTag = 30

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
    if (blank >= 0) commit(next.slice(0, blank))
    // A full one takes no more letters, wherever they are typed.
    else if (next.length <= longestTag || text.length < longestTag) type(next.slice(0, longestTag))
  }

  const onSubmitText = () => commit(text)

  return {translate, theme, text, onChangeText, onSubmitText, tags, removeTag}
}

import {useState} from 'react'

import {useTranslate} from '@/core/translate'
import {useTagList} from './useTagList'

export interface TagInputOptions {
  initialTags?: string[]
  onTagsChange?: (tags: string[]) => void
  onFocus?: () => void
  onBlur?: () => void
}

export const useTagInput = ({initialTags, onTagsChange, onFocus, onBlur}: TagInputOptions) => {
  const translate = useTranslate()
  const [text, setText] = useState('')
  const {tags, addTag, removeTag} = useTagList({
    initialTags,
    takesEmptyList: true,
    onChange: onTagsChange,
  })

  const handleSubmitText = () => {
    addTag(text.replace(/^ +| +$/g, ''))
    setText('')
  }

  return {
    translate,
    text,
    tags,
    handleTextChange: setText,
    handleSubmitText,
    removeTag,
    handleInputFocus: () => onFocus?.(),
    handleInputBlur: () => onBlur?.(),
  }
}

import {useEffect, useState} from 'react'

import {useTranslate} from '@/core/translate'
import {useTagList} from './useTagList'

export interface TagInputOptions {
  initialTags?: string[]
  onTagsChange?: (tags: string[]) => void
  /** For an owner that also takes what is typed, but not added yet. */
  onTextChange?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
}

export const useTagInput = ({
  initialTags,
  onTagsChange,
  onTextChange,
  onFocus,
  onBlur,
}: TagInputOptions) => {
  const translate = useTranslate()
  const [text, setText] = useState('')
  const {tags, addTag, removeTag} = useTagList({
    initialTags,
    takesEmptyList: true,
    onChange: onTagsChange,
  })

  const handleTextChange = (next: string) => {
    setText(next)
    onTextChange?.(next)
  }

  const handleSubmitText = () => {
    addTag(text.replace(/^ +| +$/g, ''))
    handleTextChange('')
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the owner has made a tag of the text
  useEffect(() => {
    if (text && initialTags?.includes(text.trim())) handleTextChange('')
  }, [JSON.stringify(initialTags)])

  return {
    translate,
    text,
    tags,
    handleTextChange,
    handleSubmitText,
    removeTag,
    handleInputFocus: () => onFocus?.(),
    handleInputBlur: () => onBlur?.(),
  }
}

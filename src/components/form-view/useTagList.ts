import {useEffect, useState} from 'react'

interface Options {
  initialTags?: string[]
  /** Whether an empty list that arrives later empties the field too. */
  takesEmptyList?: boolean
  onChange?: (tags: string[]) => void
}

/** The tags of a field, which keeps them itself and reports the whole list after each change. */
export const useTagList = ({initialTags, takesEmptyList = false, onChange}: Options) => {
  const [tags, setTags] = useState(initialTags ?? [])

  // By content: an equal list made anew at each drawing must not undo what the person did.
  const given = JSON.stringify(initialTags)
  useEffect(() => {
    const next: string[] | undefined = given && JSON.parse(given)
    if (next?.length || (next && takesEmptyList)) setTags(next)
  }, [given, takesEmptyList])

  const change = (next: string[]) => {
    setTags(next)
    onChange?.(next)
  }

  return {
    tags,
    addTag: (tag: string) => {
      if (tag && !tags.includes(tag)) change([...tags, tag])
    },
    removeTag: (tag: string) => {
      if (tags.includes(tag)) change(tags.filter(other => other !== tag))
    },
  }
}

import {useEffect, useState} from 'react'

import {keepLocalFile} from '@/components/media-upload/pick-media'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {ignoreError} from '@/core/async/do-nothing'
import {deleteLocalFile} from '@/core/device/delete-local-file'
import {draftPlace} from '@/state/old-drafts'
import {type ArticleDraft, isChanged, localFilesOf} from './article-draft'

interface Options {
  editMode: string
  articleId: string
  /** Missing until the post is there. */
  draft?: ArticleDraft
}

/**
 * Keeps a half-made change and its files on this device: a PIN lock takes the editor away unasked. Whoever leaves it
 * themselves is asked whether to discard them.
 */
export const useKeptDraft = ({editMode, articleId, draft}: Options) => {
  const [place] = useState(() =>
    draftPlace<ArticleDraft>({what: `post to ${editMode}`, about: articleId}),
  )
  const files = draft ? localFilesOf(draft.mine) : []

  const forget = () => {
    place.keep()
    files.forEach(deleteLocalFile)
  }
  const {setDirty} = useConfirmNavigatingAway({onDiscard: forget})

  useEffect(() => {
    if (!draft) return
    const isTouched = isChanged(draft)
    setDirty(isTouched)
    place.keep(isTouched ? draft : undefined)
  }, [draft, place, setDirty])

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each file
  useEffect(() => {
    for (const address of files) keepLocalFile(address).catch(ignoreError)
  }, [files.join()])

  /** It is published: nothing is left to lose. */
  const finish = () => {
    setDirty(false)
    forget()
  }
  return {readKept: place.read, finish}
}

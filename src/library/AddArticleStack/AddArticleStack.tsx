import {useEffect} from 'react'
import {useDispatch} from 'react-redux'

import {Stack} from '@/navigation/Stack'
import type {ArticleEditorScreens} from '@/navigation/screens'
import type {Routes} from '@/navigation/types'
import {clearUnsavedArticle} from '@/state/article'
import {AddMedia} from './AddMedia'
import {EditContent} from './EditContent'

const screens: Routes<ArticleEditorScreens> = {EditContent, AddMedia}

/**
 * Writing a post, and choosing its picture. The store forgets what is written when both are left, in whatever way; a draft
 * may keep it.
 */
export function AddArticleStack() {
  const dispatch = useDispatch()
  useEffect(
    () => () => {
      dispatch(clearUnsavedArticle())
    },
    [dispatch],
  )
  return <Stack screens={screens} />
}

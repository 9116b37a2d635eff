import {applyChanges, changesBetween} from '@/backend/guards/list-changes'
import {isLocalUri} from '@/components/media-upload/file-facts'
import {reopenLocalFile} from '@/components/media-upload/pick-media'
import {isSame} from '@/core/is-same'
import {mergeTexts} from '@/core/text/merge-texts'
import {VisibilityStatus} from '@/state/records/article'
import type {EditedArticle, EditedAttachment} from './edited-article'

/** What a post's editor changes. An emptied part is the same as a missing one. */
export const contentOf = (article: EditedArticle) => ({
  title: article.title ?? '',
  body: article.body ?? '',
  tags: article.tags ?? [],
  visibility: article.visibility ?? VisibilityStatus.Public,
  media: {mainImage: article.mainImage || undefined, mainVideo: article.mainVideo || undefined},
  attachments: article.attachments ?? [],
})
type Content = ReturnType<typeof contentOf>

/** A half-made change, and the post that it began with. */
export interface ArticleDraft {
  from: Content
  mine: Content
}

/** A draft from before an update may lack a part that posts have now. */
export const completeDraft = ({from, mine}: ArticleDraft): ArticleDraft => {
  const empty = contentOf({})
  return {from: {...empty, ...from}, mine: {...empty, ...mine}}
}

/** Whether the words and the readers are the same. */
export const isSameText = (one: Content, other: Content) =>
  (['title', 'body', 'visibility'] as const).every(part => one[part] === other[part])

export const isChanged = ({from, mine}: ArticleDraft) => !isSame(from, mine)

const nameOf = ({id, url}: EditedAttachment) => id ?? url
const namesOf = (attachments: EditedAttachment[]) => attachments.map(nameOf)
const titlesOf = (attachments: EditedAttachment[]) => attachments.map(({title}) => title).sort()

const mergeAttachments = ({from, mine}: ArticleDraft, stored: Content) => {
  // An earlier try has arrived: the server names its files anew.
  if (isSame(titlesOf(mine.attachments), titlesOf(stored.attachments))) return stored.attachments
  const changes = changesBetween(namesOf(from.attachments), namesOf(mine.attachments))
  const known = [...stored.attachments, ...mine.attachments]
  return applyChanges(namesOf(stored.attachments), changes).flatMap(
    name => known.find(attachment => nameOf(attachment) === name) ?? [],
  )
}

/** Brings the change on to the post as it stands now. What this person has left alone follows it. */
export const mergeArticle = (draft: ArticleDraft, stored: Content): EditedArticle => {
  const {from, mine} = draft
  const follow = <Part extends 'visibility' | 'media'>(part: Part) =>
    isSame(mine[part], from[part]) ? stored[part] : mine[part]
  const merge = (part: 'title' | 'body', between?: string) =>
    mergeTexts({from: from[part], mine: mine[part], stored: stored[part], between})
  return {
    title: merge('title', ' / '),
    body: merge('body'),
    tags: applyChanges(stored.tags, changesBetween(from.tags, mine.tags)),
    visibility: follow('visibility'),
    ...follow('media'),
    attachments: mergeAttachments(draft, stored),
  }
}

/** The addresses of those that were picked on this device. */
export const localFilesOf = ({media, attachments}: Content) =>
  [media.mainImage, media.mainVideo, ...attachments.map(({url}) => url)].filter(
    (address): address is string => !!address && isLocalUri(address),
  )

const reopen = async (address?: string) =>
  address && isLocalUri(address) ? reopenLocalFile(address) : address

/** With addresses that work in this page. A file that is lost is as if it had never been picked. */
export const reopenFiles = async ({from, mine}: ArticleDraft): Promise<ArticleDraft> => {
  const media = {
    mainImage: await reopen(mine.media.mainImage),
    mainVideo: await reopen(mine.media.mainVideo),
  }
  const isLost = !media.mainImage && !media.mainVideo
  const attachments = await Promise.all(
    mine.attachments.map(async file => ({...file, url: (await reopen(file.url)) ?? ''})),
  )
  return {
    from,
    mine: {
      ...mine,
      media: isLost ? from.media : media,
      attachments: attachments.filter(({url}) => url),
    },
  }
}

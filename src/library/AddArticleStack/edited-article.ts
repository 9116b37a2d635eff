import type {ArticleAttachment} from '@/api-clients/library'
import type {Article} from '@/state/records/article'

/** A file of the post: one that the server has, or one that was just picked. */
export type EditedAttachment = Omit<ArticleAttachment, 'id'> & {id?: string}

/** Some devices don't tell the size. */
export type PickedAttachment = EditedAttachment & {size?: number}

export type EditedArticle = Omit<Partial<Article>, 'attachments'> & {
  attachments?: EditedAttachment[]
}

/** A post needs a picture or film, a title and a text. */
export const hasRequiredContent = ({mainImage, mainVideo, title, body}: EditedArticle) =>
  Boolean((mainImage || mainVideo) && title && body)

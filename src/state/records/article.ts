import type {ArticleRecord} from '@/api-clients/library'

export enum VisibilityStatus {
  Public,
  Internal,
}

/** One post of a workspace's library. */
export interface Article extends Omit<ArticleRecord, 'isInternal'> {
  visibility: VisibilityStatus
}

export enum VisibilityStatus {
  Public,
  Internal,
}

/** One post of a workspace's library. */
export interface Article {
  id: string
  author?: string
  title?: string
  customOrder?: number
  /** Markdown, as are `abstract` and `body`. */
  listSummary?: string
  listImage?: string
  listImageHighResolution?: string
  mainImage?: string
  mainVideo?: string
  mainImageHighResolution?: string
  abstract?: string
  body?: string
  tags?: string[]
  sections: ArticleSection[]
  urlSlug?: string
  createdAt?: string
  attachments?: ArticleAttachment[]
  visibility: VisibilityStatus
  /** Can be read and shared, but never changed or deleted. */
  isMaster?: boolean
}

export interface ArticleSection {
  title: string
  body: string
}

export interface ArticleAttachment {
  id: string
  title: string
  mimeType: string
  url: string
}

/** The short form that lists show. */
export interface ArticleListItem {
  id: string
  title: string
  listImage: string
  listImageHighResolution: string
  listVideo: string
  tags: string[]
  isInternal?: boolean
  createdAt: string
  updatedAt: string
}

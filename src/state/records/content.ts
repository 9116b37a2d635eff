// Documents of the content service, under the field names that it uses.

export interface MediaAsset {
  url: string
  /** With its dot, such as ".svg". */
  ext: string
}

interface HomeTabSection {
  title: string
  enabled: boolean
  sortOrder?: number
}

export interface HomeTabConfig {
  getStarted?: HomeTabSection
  testimonials?: HomeTabSection
  discover?: HomeTabSection
  quickLinks?: HomeTabSection
}

export interface WorkspaceCard {
  id: string
  Title: string
  Icon: MediaAsset
  /** Markdown. */
  Content: string
  /** The workspaces that see the card; none for a card that all see who have none of their own. */
  Organization: {orgId: string}[]
}

export interface HomeArticle {
  title?: string
  /** Markdown. */
  body?: string
  mainImage?: string
  attachments?: {title?: string; mimeType?: string; url?: string}[]
}

export interface QuickLink {
  id: string
  text: string
  iconName: string
  url: string
}

export interface VideoBanner {
  video: MediaAsset
  animatedText?: {text?: string; durationMilliseconds?: number}[]
}

export type VideoBannerSet = {[Key in 'login' | 'meeting']?: VideoBanner | null}

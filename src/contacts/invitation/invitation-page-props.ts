export interface InvitationPageProps {
  url: string
  /** What the page is, for screen readers. */
  title: string
}

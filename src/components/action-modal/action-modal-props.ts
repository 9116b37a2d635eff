/** How the sheet behaves, beside what the modal itself wants to know. */
export interface ActionModalParams {
  /** Screen readers announce it, for a modal whose title isn't always the same. */
  title?: string
  disableBackdropClose?: boolean
  disableModalSwipe?: boolean
  disableIconClose?: boolean
  forceFullHeight?: boolean
  noContentPadding?: boolean
  [ownParameter: string]: unknown
}

export interface ActionModalProps {
  /** The person has answered: closes the modal, and its opener goes on. */
  onResponse: () => void
  params: ActionModalParams
}

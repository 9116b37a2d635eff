/** What the share menu gives to the sheet that it opens. */
export interface SheetProps {
  onClose: () => void
  /** Writes into the conversation that was open when the menu was. */
  send: (text: string) => void
}

/** For a field of several lines: the keyboard's return key sends and leaves the keyboard open. */
export const sendOnEnter = (send: () => void) => ({
  submitBehavior: 'submit' as const,
  returnKeyType: 'send' as const,
  onSubmitEditing: send,
})

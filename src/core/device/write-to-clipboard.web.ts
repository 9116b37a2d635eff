/** Rejects when the browser refuses, so say "copied" only afterwards. */
export const writeToClipboard = (text: string) => navigator.clipboard.writeText(text)

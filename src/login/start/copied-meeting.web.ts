/** Browsers guard the clipboard, and their guests come by a link. */
export const findCopiedMeeting = async () => undefined

/** A picked file stays where it is until it is deleted or the system needs the room. */
export const removeAllFiles = async () => {}

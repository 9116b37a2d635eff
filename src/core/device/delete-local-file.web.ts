/** A browser lends the file that was picked: there is no copy to remove. */
export const deleteLocalFile = async (_address: string) => {}

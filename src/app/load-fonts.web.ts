const firstScreen = ['opensans-regular', 'opensans-semibold']

/** The page's style sheet names all faces; each is fetched when a text first needs it. These are needed at once. */
export const loadFonts = async () => {
  await Promise.all(firstScreen.map(face => document.fonts.load(`16px ${face}`)))
}

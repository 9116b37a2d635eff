// Digits and the like count as emoji only when a variation selector makes them pictures.
const emoji = /\p{Emoji_Presentation}|\p{Emoji}\uFE0F/u

/** What is wrong with a workspace's name: true stands for an empty one. */
export const checkWorkspaceName = (name: string) => {
  if (!name.trim()) return true
  return emoji.test(name) && 'emoji-in-workspace-name'
}

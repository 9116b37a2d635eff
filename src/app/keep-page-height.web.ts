const id = '__react-navigation-stack-mobile-chrome-viewport-fix'

/**
 * For phone browsers without the unit "dvh", React Navigation keeps a style element of this id, which the page's security
 * policy refuses. Our style sheet sets the height; an element that can't be removed stands in for the style.
 */
export const keepPageHeight = () => {
  const standIn = document.createElement('template')
  standIn.id = id
  standIn.remove = () => {}
  document.head.append(standIn)
}

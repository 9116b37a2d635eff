/** On phones a press leaves the keyboard, and so the field, as it is. */
export const afterPress = (action: () => void) => action()

/** The browser shows and removes its own. */
export const clearNotifications = () => {}

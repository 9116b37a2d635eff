/** A phone's app has no page. */
export const keepPageHeight = () => {}

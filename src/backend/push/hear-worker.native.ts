/** Phones keep what was pressed until the app asks for it. */
export const hearWorker = () => {}

/** A browser always runs the newest version. */
export const showUpdateReminder = async () => false

export const openStore = () => {}

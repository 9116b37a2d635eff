export const watchBrowserHistory = () => {}

// A browser has none: the page itself is pink until the overlay is drawn.
export const preventSplashScreenHide = () => {}
export const hideNativeSplashScreen = async () => {}

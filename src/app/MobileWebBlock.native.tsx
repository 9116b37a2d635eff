/** Whoever reads this has the app. A link to the browser's page about it leads home, as one without a screen does. */
export {FallbackLinkingRedirecter as MobileWebBlock} from './FallbackLinkingRedirecter'

import {parentDomain} from './cookie-domains'

const thirtyDays = 2_592_000

/** Tells the product's other web pages that a patient has a session here. */
export const putIndividualSessionExistanceCookie = () => {
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers
  document.cookie = `web_zuvo_app_user=true;domain=${parentDomain()};max-age=${thirtyDays}`
}

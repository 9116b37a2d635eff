import type {Organization} from './records'

/** What a clinic's server writes to its patients, in the clinic's language. */
const phrases = {
  en: {
    locale: 'en-GB',
    invitesYou: 'invites you to Zuvo',
    open: 'Open Zuvo',
    howToSignIn: 'Sign in with the phone number that got this invitation.',
  },
  sv: {
    locale: 'sv',
    invitesYou: 'bjuder in dig till Zuvo',
    open: 'Öppna Zuvo',
    howToSignIn: 'Logga in med telefonnumret som fick inbjudan.',
  },
  fr: {
    locale: 'fr',
    invitesYou: 'vous invite sur Zuvo',
    open: 'Ouvrir Zuvo',
    howToSignIn: 'Connectez-vous avec le numéro de téléphone qui a reçu l’invitation.',
  },
}

export const phrasesOf = ({languageCode}: Organization) =>
  phrases[languageCode as keyof typeof phrases] ?? phrases.en

/** A date and time where the workspace is. */
export const formatStart = (organization: Organization, start: Date, locale = 'en-GB') =>
  start.toLocaleString(locale, {
    dateStyle: 'full',
    timeStyle: 'short',
    timeZone: organization.timeZone,
  })

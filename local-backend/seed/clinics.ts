/*
 * Adds three clinics, with their texts, pictures, language and time zone, by handing each to
 * addOrganization. Their ids are constants that other seed modules use to tie people,
 * conversations, forms and posts to a clinic. This has to run before the people are added, because
 * a person joins only a clinic that findOrganization returns.
 */
import type {World} from '../records'
import {addOrganization} from '../world'
import {organizationId} from './ids'

/**
 * Becomes 40000000-0000-4000-8000-000000000001. The number decides the id, not the order of the
 * calls below.
 */
export const HARBOUR = organizationId(1)
export const TILLEULS = organizationId(2)
export const PALMEIRAS = organizationId(3)

export const addClinics = (world: World) => {
  // In people.ts eleven characters list HARBOUR in patientOf, support included. Two of them have
  // invited set to false, which leaves nine invitations.
  addOrganization(world, {
    id: HARBOUR,
    publicId: 'harbour-street',
    name: 'Harbour Street Clinic',
    countryCode: 'SE',
    languageCode: 'sv',
    timeZone: 'Europe/Stockholm',
    createdAt: new Date('2021-02-01'),
    logo: '/files/harbour-logo.jpg',
    bannerImageUrl: '/files/harbour-cover.jpg',
    services: ['General practice', 'Physiotherapy', 'Psychology', 'Diabetes care', 'Vaccination'],
    welcomeMessage:
      'Welcome to Harbour Street Clinic! We answer on weekdays between 8 and 17. When it is urgent, call 112.',
    digitalClinicInviteMessage: 'Book a time or ask us a question on our clinic page.',
    patientsAdded: 11,
    invitationsIssued: 9,
  })
  // The only one of the three with its own colours and a disabled feature.
  addOrganization(world, {
    id: TILLEULS,
    publicId: 'cabinet-des-tilleuls',
    name: 'Cabinet des Tilleuls',
    countryCode: 'FR',
    languageCode: 'fr',
    timeZone: 'Europe/Paris',
    createdAt: new Date('2022-09-01'),
    bannerImageUrl: '/files/photo-walk.jpg',
    services: ['Médecine générale', 'Nutrition'],
    welcomeMessage: 'Bienvenue au Cabinet des Tilleuls ! Nous vous répondons sous un jour ouvré.',
    disabledFeatures: ['MARK_CHAT_RESOLVED'],
    themes: [
      {
        primaryColor: '#1c6b4a',
        primaryColorAlternate: '#1c6b4a',
        secondaryColor: '#c2573f',
        lighterColor: '#bfe3d0',
        lighterColor2: '#eef7f2',
        lighterColor3: '#d9efe4',
        attentionColor: '#fdeeb5',
      },
    ],
    patientsAdded: 3,
    invitationsIssued: 2,
  })
  addOrganization(world, {
    id: PALMEIRAS,
    publicId: 'clinica-das-palmeiras',
    name: 'Clínica das Palmeiras',
    countryCode: 'BR',
    languageCode: 'pt',
    timeZone: 'America/Sao_Paulo',
    createdAt: new Date('2024-03-04'),
    bannerImageUrl: '/files/photo-family.jpg',
    services: ['Clínica geral', 'Psicologia'],
    welcomeMessage: 'Bem-vindo à Clínica das Palmeiras! Respondemos em dias úteis.',
    patientsAdded: 1,
    invitationsIssued: 1,
  })
}

/*
 * Holds the people of the seed and adds them to the world; other seed modules take the people they
 * refer to from the same characters object. For each character a person is added first and then
 * joined to clinics as professional, administrator and patient, as the lists say. The clinics must
 * be in the world before that. One open invitation is added at the end.
 */
import {DAY} from '../clock'
import type {Person, Role, World} from '../records'
import {CODE} from '../sessions'
import {addMember, addPerson, findOrganization} from '../world'
import {HARBOUR, PALMEIRAS, TILLEULS} from './clinics'
import {individualId, otherId, personId, representativeId} from './ids'

interface Character {
  /**
   * Goes into the person, individual and representative id alike, so it must be unique. Sofia's 21
   * ends all three of hers, which differ in the first digit. Professionals have 1 to 6, patients
   * 21 to 32 and support 99.
   */
  number: number
  firstName: string
  lastName: string
  phoneNumber?: string
  email?: string
  /**
   * Clinic ids, as in administers and patientOf.
   */
  worksIn?: string[]
  /** Where the person also writes the forms, in the administrators' web app. */
  administers?: string[]
  patientOf?: string[]
  tags?: string[]
  /** Without one the person has never signed in. */
  pin?: string
  /**
   * Missing means true; only Aino and Søren have false.
   */
  invited?: boolean
  /**
   * Laid over the values that addCharacter works out, so what stands here wins.
   */
  details?: Partial<Person>
}

const pin = '123456'
/**
 * Without these, addCharacter would give a +55 number 'SE' and Stockholm time.
 */
const inBrazil = {countryCode: 'BR', timeZone: 'America/Sao_Paulo'}

/**
 * satisfies checks the entries but keeps their exact keys, so a misspelt name in another module is
 * a type error, and Maja's phone number is known to be a string.
 */
export const characters = {
  maja: {
    number: 1,
    firstName: 'Maja',
    lastName: 'Lindqvist',
    phoneNumber: '+46701740611',
    email: 'maja@harbour.example',
    worksIn: [HARBOUR],
    administers: [HARBOUR],
    pin,
  },
  lucie: {
    number: 2,
    firstName: 'Lucie',
    lastName: 'Moreau',
    phoneNumber: '+33600000012',
    email: 'lucie@tilleuls.example',
    worksIn: [HARBOUR, TILLEULS],
    pin,
  },
  anders: {
    number: 3,
    firstName: 'Anders',
    lastName: 'Holm',
    phoneNumber: '+46701740613',
    email: 'anders@harbour.example',
    worksIn: [HARBOUR],
    patientOf: [TILLEULS],
    pin,
  },
  noor: {
    number: 4,
    firstName: 'Noor',
    lastName: 'Haddad',
    phoneNumber: '+46701740614',
    email: 'noor@harbour.example',
    worksIn: [HARBOUR],
    pin,
  },
  theo: {
    number: 5,
    firstName: 'Théo',
    lastName: 'Garnier',
    phoneNumber: '+33600000015',
    email: 'theo@tilleuls.example',
    worksIn: [TILLEULS],
    pin,
  },
  renata: {
    number: 6,
    firstName: 'Renata',
    lastName: 'Alves',
    phoneNumber: '+5511961234506',
    email: 'renata@palmeiras.example',
    worksIn: [PALMEIRAS],
    pin,
    details: inBrazil,
  },
  sofia: {
    number: 21,
    firstName: 'Sofia',
    lastName: 'Berg',
    phoneNumber: '+46701740621',
    email: 'sofia@mail.example',
    patientOf: [HARBOUR],
    tags: ['Diabetes'],
    pin,
    details: {nin: '198107249289'},
  },
  karlErik: {
    number: 22,
    firstName: 'Karl-Erik',
    lastName: 'Nyström',
    phoneNumber: '+46701740622',
    email: 'karl-erik@mail.example',
    patientOf: [HARBOUR],
    tags: ['Physiotherapy'],
    details: {passCodeOptional: true, signedIn: true},
  },
  elif: {
    number: 23,
    firstName: 'Elif',
    lastName: 'Yılmaz',
    phoneNumber: '+46701740623',
    email: 'elif@mail.example',
    patientOf: [HARBOUR],
  },
  olena: {
    number: 24,
    firstName: 'Олена',
    lastName: 'Коваленко',
    phoneNumber: '+46701740624',
    email: 'olena@mail.example',
    patientOf: [HARBOUR],
    tags: ['Physiotherapy', 'Interpreter'],
    pin,
  },
  gudrun: {
    number: 25,
    firstName: 'Guðrún',
    lastName: 'Jónsdóttir',
    phoneNumber: '+46701740625',
    email: 'gudrun@mail.example',
    patientOf: [HARBOUR],
    pin,
  },
  wilhelmina: {
    number: 26,
    firstName: 'Wilhelmina Constantia',
    lastName: 'van der Westhuizen-Bergström Holmqvist',
    phoneNumber: '+46701740626',
    email: 'wilhelmina@mail.example',
    patientOf: [HARBOUR],
    tags: ['Diabetes', 'Vaccination', 'Home visits on Thursdays'],
    pin,
  },
  joao: {
    number: 27,
    firstName: 'João',
    lastName: 'Pereira',
    phoneNumber: '+46701740627',
    email: 'joao@mail.example',
    patientOf: [HARBOUR],
    pin,
  },
  tiiu: {
    number: 28,
    firstName: 'Tiiu',
    lastName: 'Õunapuu',
    phoneNumber: '+46701740628',
    patientOf: [HARBOUR],
  },
  aino: {
    number: 29,
    firstName: 'Aino',
    lastName: 'Mäkelä',
    phoneNumber: '+46701740629',
    patientOf: [HARBOUR],
    invited: false,
  },
  soren: {
    number: 30,
    firstName: 'Søren',
    lastName: 'Ørsted',
    phoneNumber: '+46701740630',
    patientOf: [HARBOUR],
    invited: false,
  },
  camille: {
    number: 31,
    firstName: 'Camille',
    lastName: 'Lefèvre',
    phoneNumber: '+33600000031',
    email: 'camille@mail.example',
    patientOf: [TILLEULS],
    tags: ['Nutrition'],
    pin,
  },
  davi: {
    number: 32,
    firstName: 'Davi',
    lastName: 'Moreira',
    phoneNumber: '+5511961234532',
    email: 'davi@mail.example',
    patientOf: [PALMEIRAS],
    pin,
    details: inBrazil,
  },
  support: {
    number: 99,
    firstName: 'Zuvo',
    lastName: 'Support',
    patientOf: [HARBOUR, TILLEULS, PALMEIRAS],
    details: {supportTeam: true, signedIn: true},
  },
} satisfies Record<string, Character>

/** Whom a person who tries the app may sign in as: role and PIN. */
export const peopleToTry: [Character, string, string][] = [
  [characters.maja, 'professional', pin],
  [characters.lucie, 'professional', pin],
  [characters.renata, 'professional', pin],
  [characters.anders, 'professional, patient', pin],
  [characters.sofia, 'patient', pin],
  [characters.karlErik, 'patient', 'optional'],
  [characters.elif, 'patient', 'none yet'],
]

const addCharacter = (world: World, now: Date, character: Character) => {
  const {number, firstName, lastName, phoneNumber, email, pin, details} = character
  // A +33 number gives 'FR'; another number, or none, gives 'SE'. Whoever has a PIN counts as
  // signed in and was created on a fixed day, the others two days before now. details has to come
  // last: Karl-Erik has no PIN, and only his details turn signedIn to true.
  const person = addPerson(world, {
    id: personId(number),
    individualId: individualId(number),
    representativeId: representativeId(number),
    firstName,
    lastName,
    phoneNumber,
    email,
    countryCode: phoneNumber?.startsWith('+33') ? 'FR' : 'SE',
    timeZone: 'Europe/Stockholm',
    createdAt: pin ? new Date('2022-10-03') : new Date(now.getTime() - 2 * DAY),
    pin,
    signedIn: Boolean(pin),
    ...details,
  })
  // A missing list becomes an empty one and adds nothing. Maja joins HARBOUR twice, as
  // representative and as administrator, with the same tags and invited value.
  const join = (ids: string[] = [], role: Role) => {
    for (const id of ids) {
      const organization = findOrganization(world, id)
      const {tags = [], invited = true} = character
      // An id that isn't found is passed over in silence: were the people added before the
      // clinics, nobody would belong anywhere.
      if (organization) addMember(world, organization, person, role, now, {tags, invited})
    }
  }
  join(character.worksIn, 'ORGANIZATION_REPRESENTATIVE')
  join(character.administers, 'ORGANIZATION_ADMINISTRATOR')
  join(character.patientOf, 'ORGANIZATION_INDIVIDUAL')
}

export const addPeople = (world: World, now: Date) => {
  // Object.values keeps the order in which the characters are written, so they are added in that
  // order.
  for (const character of Object.values(characters)) addCharacter(world, now, character)

  // Théo invites Maja to TILLEULS, which her worksIn doesn't list. The invitation names her by
  // phone number, not by id, and expires 30 days from now.
  world.representativeInvitations.push({
    id: otherId(1),
    organizationId: TILLEULS,
    inviterId: representativeId(characters.theo.number),
    phoneNumber: characters.maja.phoneNumber,
    activationCode: CODE,
    expiresAt: new Date(now.getTime() + 30 * DAY),
  })
}

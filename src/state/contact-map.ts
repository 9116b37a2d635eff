import type {ContactMap} from './records/contact'

interface Identified {
  id?: string
}
type People<Person> = readonly Person[] | null

/** Puts each person ahead of all before; one who is there already moves to the front as the map has them. */
export const addAllContactsToMap = <Person extends Identified>(
  people: People<Person> = [],
  map: ContactMap<Person> = new Map(),
): ContactMap<Person> => {
  if (!people) return map
  const newestFirst = [...people]
    .reverse()
    .flatMap(person => (person.id ? [[person.id, person] as const] : []))
  // A key that comes again changes its value but keeps its place, so the oldest record wins.
  return new Map([...newestFirst, ...map])
}

export const removeAllContactsFromMap = <Person extends Identified>(
  people: People<Person> = [],
  map: ContactMap<Person> = new Map(),
): ContactMap<Person> => {
  if (!people) return map
  const ids = new Set(people.map(({id}) => id))
  return new Map([...map].filter(([id]) => !ids.has(id)))
}

export const addContactToMap = <Person extends Identified>(
  person: Person,
  map?: ContactMap<Person>,
) => addAllContactsToMap(person.id ? [person] : null, map)

export const removeContactFromMap = <Person extends Identified>(
  person: Person,
  map?: ContactMap<Person>,
) => removeAllContactsFromMap(person.id ? [person] : null, map)

export const contactsToMap = <Person extends Identified>(people?: People<Person>) =>
  addAllContactsToMap(people)

import type {Backend} from '../../backend'
import type {Organization, Person} from '../../records'

/** The backend, and whom and what a scenario calls by name. */
export interface Scene extends Backend {
  /** By the name or the id. */
  findWorkspace: (wanted: string) => Organization
  /** By the first name in the same scenario, or by an id. */
  findPerson: (wanted: string) => Person
}

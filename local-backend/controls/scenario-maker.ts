import type {Scenario} from './scenario'

interface WorkspaceDetails {
  disabledFeatures?: string[]
  /** True for a clinic whose public page has never been edited. */
  initialEditionPending?: boolean
  themes?: Record<string, string>[]
}

/** An empty text stands for "has none". */
interface PersonDetails<Workspace> {
  firstName?: string
  lastName?: string
  phoneNumber?: string
  email?: string
  pin?: string
  passCodeOptional?: boolean
  /** Long ago, unless it says when. */
  createdAt?: string
  worksIn?: Workspace[]
  patientOf?: Workspace[]
}

export interface TestWorkspace {
  uuid: string
  name: string
}
export interface TestPerson {
  id: string
  individualId: string
  representativeId: string
  firstName: string
  lastName: string
  phoneNumber: string
  email: string
  /** Empty for whoever has none. */
  pin: string
}

/** How a test reaches the backend's controls. */
type Control = (path: string, body: object) => Promise<unknown>

const rolesOf = <Workspace>({worksIn = [], patientOf = []}: PersonDetails<Workspace>) => [
  ...worksIn.map(workspace => ({workspace, role: 'ORGANIZATION_REPRESENTATIVE'})),
  ...patientOf.map(workspace => ({workspace, role: 'ORGANIZATION_INDIVIDUAL'})),
]

/** Gives a function that makes workspaces and people of a test's own. They are called as they are named there. */
export const scenarioMaker =
  (control: Control) =>
  async <Workspace extends string, Person extends string>(
    workspaces: Record<Workspace, WorkspaceDetails>,
    people: Record<Person, PersonDetails<NoInfer<Workspace>>>,
    /** What they have together, told by their names. */
    more: Omit<Scenario, 'workspaces' | 'people'> = {},
  ) => {
    const wanted = Object.entries<PersonDetails<Workspace>>(people)
    const made = (await control('scenario', {
      workspaces: Object.entries<WorkspaceDetails>(workspaces).map(([name, details]) => ({
        name,
        ...details,
      })),
      people: wanted.map(([firstName, {worksIn, patientOf, ...details}]) => ({
        firstName,
        lastName: 'Tester',
        ...details,
        roles: rolesOf({worksIn, patientOf}),
      })),
      ...more,
    })) as {workspaces: {id: string; name: string}[]; people: TestPerson[]}
    return Object.fromEntries([
      ...made.workspaces.map(({id, name}) => [name, {uuid: id, name}]),
      ...wanted.map(([name], index) => [name, made.people[index]]),
    ]) as Record<Workspace, TestWorkspace> & Record<Person, TestPerson>
  }

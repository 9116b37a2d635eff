import type {Accepted} from '../shape'
import type {CreatedScenario, Scenario} from './scenario'
import type {person} from './scenario/people'
import type {workspace} from './scenario/workspaces'

type WorkspaceDetails = Omit<Accepted<typeof workspace>, 'name'>
type PersonDetails<Workspace> = Partial<Omit<Accepted<typeof person>, 'roles'>> & {
  worksIn?: Workspace[]
  patientOf?: Workspace[]
}

export interface TestWorkspace {
  uuid: string
  name: string
}
/** Whoever has no PIN, number or address has an empty one. */
export type TestPerson = CreatedScenario['people'][number]

/** How a test reaches the backend's controls. */
type Control = (path: 'scenario', body: Scenario) => Promise<CreatedScenario>

const rolesOf = <Workspace>({worksIn = [], patientOf = []}: PersonDetails<Workspace>) => [
  ...worksIn.map(workspace => ({workspace, role: 'ORGANIZATION_REPRESENTATIVE' as const})),
  ...patientOf.map(workspace => ({workspace, role: 'ORGANIZATION_INDIVIDUAL' as const})),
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
    const made = await control('scenario', {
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
    })
    return Object.fromEntries([
      ...made.workspaces.map(({id, name}) => [name, {uuid: id, name}]),
      ...wanted.map(([name], index) => [name, made.people[index]]),
    ]) as Record<Workspace, TestWorkspace> & Record<Person, TestPerson>
  }

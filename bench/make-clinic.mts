/*
 * Fills the local backend with a clinic of a chosen size in one request, and hands back what the
 * benchmarks need to sign in and to write a message.
 */
import type {Page} from '@playwright/test'

import {makeScenario, type Person} from '../browser-tests/people.ts'

interface Size {
  workspaces?: string[]
  patients: string[]
  /** In each conversation. */
  messages?: number
}

/** Amira works in all of the workspaces, and each patient has written with each. */
export const makeClinic = async (
  {request}: Page,
  {workspaces = ['Harbour'], patients, messages = 1}: Size,
) => {
  // People and workspaces come back in one record under their names, so no patient may be called
  // "Amira" or like a workspace.
  const made: Record<string, unknown> = await makeScenario(request)(
    Object.fromEntries(workspaces.map(name => [name, {}])),
    {
      Amira: {worksIn: workspaces},
      ...Object.fromEntries(patients.map(name => [name, {patientOf: workspaces}])),
    },
    {
      conversations: workspaces.flatMap(workspace =>
        patients.map(patient => ({workspace, patient, messages})),
      ),
    },
  )
  return {
    amira: made.Amira as Person,
    patient: made[patients[0] ?? ''] as Person,
    workspace: made[workspaces[0] ?? ''] as {uuid: string},
  }
}
export type Clinic = Awaited<ReturnType<typeof makeClinic>>

import {Refusal} from '@/api-clients/operation'

/** Whether a call was refused because what it was to add is there already. */
export const isConflict = (error: unknown) => error instanceof Refusal && error.statusCode === 409

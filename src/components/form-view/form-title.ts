import {createContext} from 'react'

/** The id of a form's title, which names those of its fields that have no label of their own. */
export const FormTitleId = createContext<string | undefined>(undefined)

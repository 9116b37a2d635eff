import type {ReactNode} from 'react'

/** The browser needs no root for gestures, and its library is heavy. */
export const Root = ({children}: {children: ReactNode}) => children

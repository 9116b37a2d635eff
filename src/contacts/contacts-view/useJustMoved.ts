import {useRef} from 'react'

import type {Contact} from '@/state/records/contact'

/** People need so long to see that a row has moved. */
const REACTION_TIME = 200

/**
 * A new message sorts the patients anew. Whoever presses at that moment means the person who stood there before. Gives a
 * function that knows whether somebody has taken another's place just now. `wish` tells which list is to be seen: another
 * one is meant to have other rows.
 */
export const useJustMoved = (shown: Contact[], wish: string) => {
  const rows = useRef({shown, wish, before: shown, movedAt: 0})
  const {current} = rows
  if (current.wish !== wish) Object.assign(current, {wish, movedAt: 0})
  else if (current.shown !== shown && Date.now() - current.movedAt >= REACTION_TIME)
    Object.assign(current, {before: current.shown, movedAt: Date.now()})
  current.shown = shown

  return useRef(({id}: Contact) => {
    const {before, movedAt} = rows.current
    const place = rows.current.shown.findIndex(person => person.id === id)
    const last = before[place]
    return Date.now() - movedAt < REACTION_TIME && last !== undefined && last.id !== id
  }).current
}

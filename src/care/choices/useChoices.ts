/*
 * Loads a list when its component mounts and again on request, and reports how that stands.
 */
import {useCallback, useEffect, useState} from 'react'

/**
 * Items exist in the loaded state alone, so the status has to be checked before they are read.
 */
export type Choices<Item> = {status: 'loading' | 'failed'} | {status: 'loaded'; items: Item[]}

/** What a sheet offers, loaded when it opens. */
export const useChoices = <Item>(ask: () => Promise<Item[]>) => {
  const [choices, setChoices] = useState<Choices<Item>>({status: 'loading'})

  // Hand in an ask that stays the same between renders: a new one makes a new load, which the
  // effect below runs at once.
  const load = useCallback(async () => {
    setChoices({status: 'loading'})
    try {
      setChoices({status: 'loaded', items: await ask()})
    } catch {
      setChoices({status: 'failed'})
    }
  }, [ask])

  useEffect(() => {
    load()
  }, [load])

  return {choices, load}
}

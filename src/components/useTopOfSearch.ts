import {useEffect, useRef} from 'react'
import type {FlatList, ScrollView} from 'react-native'

type List = Pick<FlatList, 'scrollToOffset'> | {getScrollResponder: () => unknown}

const scrollToTop = (list: List) => {
  if ('scrollToOffset' in list) return list.scrollToOffset({offset: 0, animated: false})
  const view = list.getScrollResponder() as ScrollView | undefined
  view?.scrollTo({y: 0, animated: false})
}

/** For a list of what is searched: the best hits stand first, and must not lie above where it was scrolled to. */
export const useTopOfSearch = <Kind extends List>(search: unknown) => {
  const list = useRef<Kind>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each change
  useEffect(() => {
    if (list.current) scrollToTop(list.current)
  }, [search])
  return list
}

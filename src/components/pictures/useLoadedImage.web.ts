import {useEffect, useState} from 'react'

import type {ImageSource} from '@/state/attachment-viewer'

const fetchImage = async ({uri, headers}: ImageSource) => {
  const response = await fetch(uri, {headers})
  if (!response.ok) throw new Error(`The image answered ${response.status}`)
  return URL.createObjectURL(await response.blob())
}

/** An image in a page sends no headers of its own, so one that needs them is fetched beforehand. */
export const useLoadedImage = (
  source: ImageSource,
  onFailed: () => void,
): ImageSource | undefined => {
  const [loaded, setLoaded] = useState<ImageSource>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another image is fetched again
  useEffect(() => {
    if (!source.headers) return
    let isWanted = true
    const address = fetchImage(source)
    address.then(
      uri => isWanted && setLoaded({uri}),
      () => isWanted && onFailed(),
    )
    return () => {
      isWanted = false
      setLoaded(undefined)
      address.then(URL.revokeObjectURL, () => {})
    }
  }, [source])

  return source.headers ? loaded : source
}

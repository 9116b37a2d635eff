import {videoService} from '@/core/settings/environment'
import type {VideoClient} from './video-client'

const makers = {
  vonage: () => import('./vonage-video-client'),
  none: () => import('./local-video-client'),
}

let client: Promise<VideoClient> | undefined

/** Loads the client with the first call. After a failure the next one tries again. */
export const getVideoClient = () => {
  client ??= makers[videoService()]().then(({createVideoClient}) => createVideoClient())
  client.catch(() => {
    client = undefined
  })
  return client
}

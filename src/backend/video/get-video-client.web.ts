import {videoService} from '@/core/settings/environment'
import * as local from './local-video-client'
import type {VideoClient} from './video-client'
import * as vonage from './vonage-video-client'

const clients = {vonage, none: local}

let client: Promise<VideoClient> | undefined

/** Makes the client with the first call. After a failure the next one tries again. */
export const getVideoClient = () => {
  client ??= clients[videoService()].createVideoClient()
  client.catch(() => {
    client = undefined
  })
  return client
}

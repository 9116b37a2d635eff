import {useEffect, useState} from 'react'

import {logger} from '@/core/logger'
import type {ImageSource} from '@/state/attachment-viewer'
import type {MessageAttachment} from '@/state/records/message'
import {getMediaSource, isVideo} from './media-source'

/** Where a bubble's picture or video can be had; nothing while that is asked for. */
export const useMediaSource = (attachment: MessageAttachment) => {
  const [source, setSource] = useState<ImageSource>()
  const [hasFailed, setFailed] = useState(false)

  const load = async () => {
    setFailed(false)
    setSource(undefined)
    try {
      setSource(await getMediaSource(attachment))
    } catch {
      const kind = isVideo(attachment) ? 'Video' : 'asset'
      logger.warn(`S3 ${kind} link was not received for attachment ${attachment.attachmentId}`)
      setFailed(true)
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attachment comes with another bubble
  useEffect(() => {
    load()
  }, [])

  return {source, hasFailed, load, onFailed: () => setFailed(true)}
}

import {useEffect} from 'react'

let running: string | undefined

/** Whether somebody is in this call, or waits for it. */
export const isRunningCall = (meetingId?: string) =>
  meetingId !== undefined && meetingId === running

/** Whether somebody is in any call, or waits for one. */
export const isInCall = () => running !== undefined

/** Tells links and notifications, which then change nothing. */
export const useRunningCall = (meetingId: string, isRunning: boolean) =>
  useEffect(() => {
    if (!isRunning) return
    running = meetingId
    return () => {
      if (running === meetingId) running = undefined
    }
  }, [meetingId, isRunning])

import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'

type Loader<Result> = (dispatch: Dispatch, organizationId: string) => Promise<Result>

/** Whoever is content with an answer that is already on its way shares it. Whoever knows of news asks anew. */
export const shareLoading = <Result>(load: Loader<Result>) => {
  let running: {login: string; result: Promise<Result>} | undefined
  return (dispatch: Dispatch, organizationId: string, canShare: boolean) => {
    const login = `${sessionHolder.getUserId()}:${organizationId}`
    if (canShare && running?.login === login) return running.result
    const started = {login, result: load(dispatch, organizationId)}
    running = started
    const finish = () => {
      if (running === started) running = undefined
    }
    started.result.then(finish, finish)
    return started.result
  }
}

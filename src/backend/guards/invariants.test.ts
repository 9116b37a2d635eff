/*
 * Checks that withInvariant passes an answer or a failure on while its key stays the same, and
 * turns either into a violation once the key has changed.
 */
import {isViolatedInvariantError, withInvariant} from './invariants'

test.each([
  ['an answer', 'unchanged', async () => 'answer', 'answer'],
  ['an answer', 'changed', async () => 'answer', 'dropped'],
  ['a failure', 'unchanged', () => Promise.reject('failure'), 'failure'],
  ['a failure', 'changed', () => Promise.reject('failure'), 'dropped'],
])('%s whose key is %s by then', async (_, change, load: () => Promise<string>, outcome) => {
  let key = 'anna:clinic'
  const guarded = withInvariant(load(), () => key).catch(error =>
    isViolatedInvariantError(error) ? 'dropped' : error,
  )
  // withInvariant has read the key by now, before its first await, so this counts as a change.
  if (change === 'changed') key = 'ben:clinic'
  expect(await guarded).toBe(outcome)
})

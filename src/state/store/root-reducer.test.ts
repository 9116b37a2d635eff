/*
 * Checks by identity which slices a reset keeps, that an unhandled action leaves the root state
 * alone, and that the store rejects an unknown action type.
 */
import {type RootState, resetApp, rootReducer, type SliceName} from './root-reducer'
import {configureStore} from './store'

/**
 * The empty state makes each slice supply its initial value.
 */
const initial = rootReducer({}, {type: 'start'})
const names = Object.keys(initial) as SliceName[]
/**
 * Each slice gets its own marker object, so a kept slice can't be mistaken for an initial one.
 */
const used = Object.fromEntries(names.map(name => [name, {changed: name}])) as unknown as RootState

test.each<[string, {type: string}, SliceName[]]>([
  ['without a list', {type: 'RESET_APP'}, []],
  ['with an empty list', resetApp(), []],
  ['at logout', resetApp(['splashScreen']), ['splashScreen']],
  [
    'at a workspace switch',
    resetApp(['loginState', 'splashScreen', 'chatGroups']),
    ['loginState', 'splashScreen', 'chatGroups'],
  ],
])('a reset %s keeps the very same named slices and empties the others', (_, reset, kept) => {
  const state = rootReducer(used, reset)
  for (const name of names) {
    expect(state[name], name).toBe(kept.includes(name) ? used[name] : initial[name])
  }
})

test('an action that no slice handles changes nothing', () => {
  // toBe asks for the same root object, not just for equal slices.
  expect(rootReducer(used, {type: 'UNKNOWN'})).toBe(used)
})

test('a misspelt action fails while developing, and says so even if the error is ignored', () => {
  // The mock also keeps the expected error out of the test output.
  const heard = vi.spyOn(console, 'error').mockReturnValue()
  expect(() => configureStore().dispatch({type: 'CONTACTS_SUCESS'})).toThrow('CONTACTS_SUCESS')
  expect(heard).toHaveBeenCalledWith(expect.stringContaining('CONTACTS_SUCESS'))
})

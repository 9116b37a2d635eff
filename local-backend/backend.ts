import type {Clock} from './clock'
import type {Push} from './push'
import type {World} from './records'

/** What every route works with. */
export interface Backend {
  world: World
  clock: Clock
  push: Push
}

import type {Backend} from '../backend'
import type {App} from '../shape'

export const forms = (_app: App, _backend: Backend) => {}

import type {Backend} from '../backend'
import type {App} from '../shape'

export const templates = (_app: App, _backend: Backend) => {}

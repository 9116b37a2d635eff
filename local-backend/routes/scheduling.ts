import type {Backend} from '../backend'
import type {App} from '../shape'

export const scheduling = (_app: App, _backend: Backend) => {}

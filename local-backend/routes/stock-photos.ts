import type {Backend} from '../backend'
import type {App} from '../shape'

export const stockPhotos = (_app: App, _backend: Backend) => {}

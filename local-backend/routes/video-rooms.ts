import type {Backend} from '../backend'
import type {App} from '../shape'

export const videoRooms = (_app: App, _backend: Backend) => {}

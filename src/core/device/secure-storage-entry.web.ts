// Browsers have no safer place than the one for everything else.
export {createStorageEntry as createSecureStorageEntry} from './storage-entry'

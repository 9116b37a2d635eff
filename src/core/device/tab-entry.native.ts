// There is one "tab" only.
export {createStorageEntry as createTabEntry} from './storage-entry'

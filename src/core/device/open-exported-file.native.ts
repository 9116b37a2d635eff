export {openInBrowser as openExportedFile} from './open-in-browser'

export {CaseNotes} from './CaseNotes'

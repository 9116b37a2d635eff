import {noOps} from '@/core/async/do-nothing'
import {UpdateReminder} from '@/login/start/UpdateReminder'

/** Only phones show it. */
export default () => <UpdateReminder onClose={noOps} />

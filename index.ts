import {registerRootComponent} from 'expo'

import {AppRoot} from '@/core/shell/AppRoot'
import {loadSharedCodeLater} from '@/core/shell/shared-code'

registerRootComponent(AppRoot)
loadSharedCodeLater()

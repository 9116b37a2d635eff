import type {Navigation} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'

interface Addition {
  id: string
  /** Key of the text. */
  translation: string
  open: (navigation: Navigation, dispatch: Dispatch) => void
}

/** What the header's button offers. Without any the button isn't there. */
const additions: Addition[] = []

export const getActionSheetItems = (navigation: Navigation, dispatch: Dispatch) =>
  additions.length
    ? [
        ...additions.map(({open, ...item}) => ({
          ...item,
          onPress: () => open(navigation, dispatch),
        })),
        {id: 'cancel', translation: 'GENERIC_CANCEL'},
      ]
    : []

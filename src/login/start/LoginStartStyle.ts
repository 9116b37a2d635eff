import {DarkBlue, DravonelWhite} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'

export const useStyles = themedStyles(() => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: SideMargin,
    backgroundColor: DarkBlue,
  },
  // Where the film has them too, so that nothing jumps when it takes the picture's place.
  logo: {position: 'absolute', top: '7.6%', height: '4.7%', aspectRatio: 2.9},
  sky: {height: '14.2%'},
  /** Makes room for long texts in a small window. */
  people: {flexShrink: 1, width: '100%', height: '53.4%'},
  actions: {width: '100%', maxWidth: 360, marginTop: 'auto', paddingTop: 12},
  consent: {
    marginTop: 16,
    marginBottom: 34,
    ...NoteText,
    textAlign: 'center',
    color: DravonelWhite,
  },
  link: {textDecorationLine: 'underline'},
}))

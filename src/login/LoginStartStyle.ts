import {DarkBlue, DravonelWhite} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'

export const useStyles = themedStyles(() => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 36,
    paddingBottom: 34,
    paddingHorizontal: SideMargin,
    backgroundColor: DarkBlue,
  },
  logo: {width: 116, height: 40},
  // Takes whatever room is left, and keeps its shape.
  people: {
    flexGrow: 1,
    height: 0,
    width: '100%',
    maxWidth: 338,
    marginTop: 16,
    marginBottom: 24,
  },
  actions: {width: '100%', maxWidth: 360},
  consent: {
    marginTop: 16,
    fontFamily: 'opensans-regular',
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: DravonelWhite,
  },
  link: {textDecorationLine: 'underline'},
}))

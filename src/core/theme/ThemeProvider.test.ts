/*
 * Checks that colours which toHex can read are laid over the app's defaults, and that empty or
 * unreadable ones are dropped.
 */
import {DefaultAppTheme} from './default-theme'
import {withAllRoles} from './ThemeProvider'

const green = '#14532d'

// Blue at opacity 0.2 on white: red and green become 255 - 255 × 0.2 = 204, which is cc.
test.each([
  ['one colour', {PrimaryColor: green}, {PrimaryColor: green, PrimaryColorAlternate: green}],
  [
    'a colour in another form',
    {SecondaryColor: 'rgba(176, 0, 32, 1)', LighterColor: 'rgb(0,0,255, 0.2)'},
    {SecondaryColor: '#b00020', LighterColor: '#ccccff'},
  ],
  ['none', {PrimaryColor: '', SecondaryColor: ''}, {}],
  ['something else', {PrimaryColor: 'teal', SecondaryColor: 7 as never}, {}],
])('a workspace that gives %s has the app’s own for the rest', (_, theme, own) => {
  expect(withAllRoles(theme)).toEqual({...DefaultAppTheme, ...own})
})

/*
 * Loads the real animation documents and checks what the loader changes in them: the language of
 * the captions, the picture addresses and the Android positions. The tests rely on assets 0 and 1
 * being pictures and 2 to 5 being captions.
 */
import {getLottieAnimationCode, moveCaptionsForAndroid} from './get-lottie-animation-code'

// No document exists for `sv`, so that row covers the fallback to English.
test.each([
  ['en', 'Your clinic page'],
  ['pt', 'A página do seu consultório'],
  ['sv', 'Your clinic page'],
])('in "%s" the captions begin with "%s"', async (language, words) => {
  const {assets} = await getLottieAnimationCode('onboarding-clinic-page', language)
  expect(JSON.stringify(assets[2])).toContain(words)
  expect(assets.slice(0, 2)).toMatchObject([
    {u: '', p: expect.stringContaining('img_0.jpg')},
    {u: '', p: expect.stringContaining('img_1.jpg')},
  ])
})

test('on Android the captions move into their bubbles', async () => {
  // An imported module is kept and shared, so the captions are moved in a copy.
  const code = structuredClone(await getLottieAnimationCode('onboarding-clinic-page'))
  moveCaptionsForAndroid(code)
  const captions = code.assets.slice(2, 6).map(({layers}) => layers?.[0])
  expect(captions[0]?.ks?.p.k).toEqual([637.5, 1450, 0])
  expect(captions[3]?.ks?.p.k).toEqual([647.5, 1125, 0])
  expect(captions.map(caption => caption?.t?.d.k[0]?.s.lh)).toEqual([20, 20, 20, 20])
})

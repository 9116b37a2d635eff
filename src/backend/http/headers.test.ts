/*
 * Checks that a phone's details become text that a header accepts.
 */
import {device} from '@/core/device/device'
import {getExtraHeaders} from './headers'

test('a phone model may be written in any language', () => {
  vi.spyOn(device, 'modelName', 'get').mockReturnValue('手机 📱')
  // The emoji counts as one character, so it leaves one question mark.
  expect(new Headers(getExtraHeaders()).get('X-Forwarded-device-model')).toBe('?? ?')
})

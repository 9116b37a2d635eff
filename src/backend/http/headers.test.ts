import {device} from '@/core/device/device'
import {getExtraHeaders} from './headers'

test('a phone may have a name in any language', () => {
  vi.spyOn(device, 'deviceName', 'get').mockReturnValue('Åsas 📱')
  expect(new Headers(getExtraHeaders()).get('X-Forwarded-device-model')).toBe('?sas ?')
})

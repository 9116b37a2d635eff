/*
 * Checks how a file's type is found, from its address or from the blob itself, and how its size is
 * written for people.
 */
import {formatBytes, getFileMIMEType, toMediaType} from './file-facts'

// The query is cut off before the ending is read, capitals don't matter, and an address without a
// known ending counts as JPEG.
test.each([
  ['file:///photos/Knee.PNG', 'image/png', 'image'],
  ['https://photos.example/7.jpg?w=940&h=650', 'image/jpeg', 'image'],
  ['file:///photos/steps.mov', 'video/quicktime', 'media'],
  ['blob:https://zuvo.example/7f3a', 'image/jpeg', 'image'],
])('%s is uploaded as %s', (uri, mimeType, type) => {
  expect(getFileMIMEType({uri})).toBe(mimeType)
  expect(toMediaType(mimeType)).toBe(type)
})

test('a file tells its type itself', () => {
  expect(getFileMIMEType({uri: new Blob([], {type: 'image/webp'})})).toBe('image/webp')
})

test.each([
  [0, '0 Bytes'],
  [1023, '1023 B'],
  [1536, '1.5 KB'],
  [209715200, '200 MB'],
])('%i bytes are shown as %s', (bytes, text) => {
  expect(formatBytes(bytes)).toBe(text)
})

/*
 * Checks that a sender's file name can neither change where a file's address leads nor disguise
 * its ending.
 */
import {apiEndpoint} from '@/core/settings/environment'
import {toFileAddress, toShownName} from './file-address'

const files = {attachmentLink: '/chat/attachments/7/', type: 'application/pdf'}

test.each([
  ['a plain one', {name: 'result.pdf'}, 'result.pdf'],
  ['signs that mean something in an address', {name: 'a/b?c=#3%.pdf'}, 'a%2Fb%3Fc%3D%233%25.pdf'],
  ['one that the server has encoded', {name: 'å.pdf', encodedName: 'a%CC%8A.pdf'}, 'a%CC%8A.pdf'],
  ['a way up', {name: '..', encodedName: '..'}, 'file'],
  ['a way up in disguise', {name: '%2e.', encodedName: '%2e.'}, 'file'],
  ['none', {}, 'file'],
  ['half an emoji', {name: '\ud83d.pdf'}, '_.pdf'],
])('a file opens by its own address, whatever its name is: %s', (_, names, segment) => {
  // Parsed as a browser would do it: a ".." left in the path would be resolved here, and the
  // comparison below would fail.
  const {origin, pathname, search, hash} = new URL(toFileAddress({...files, ...names}, 'ida', 't1'))
  expect(origin + pathname).toBe(`${apiEndpoint()}/chat/attachments/7/${segment}`)
  expect(search + hash).toBe('?token=t1&userId=ida')
})

test('a file opens on no other host', () => {
  // Put straight after the endpoint, a link that starts with "@" would turn the real host into a
  // user name.
  const elsewhere = {...files, attachmentLink: '@elsewhere.example/7/'}
  expect(() => toFileAddress(elsewhere, 'ida', 't1')).toThrow()
})

test('a name can not hide its ending by turning the direction of the text', () => {
  // Both the turning sign and the line break are gone, so the true ending, exe, is what shows.
  expect(toShownName({...files, name: 'bill\u202efdp.exe\n'})).toBe('billfdp.exe')
})

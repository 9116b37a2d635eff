import {meetingHostname} from '@/core/settings/environment'
import {linkFromArticleId} from '@/core/text/article-links'
import {followLink, type LinkOptions} from './follow-link'

const follow = (link: string, options: LinkOptions = {}) => {
  const done: unknown[] = []
  const note =
    (what: string) =>
    (...details: unknown[]) => {
      done.push(what, ...details)
    }
  vi.spyOn(window, 'open').mockImplementation(address => {
    done.push('open', address)
    return null
  })
  followLink(link, {
    navigation: {navigate: note('go to'), push: note('open above'), dispatch: note('reset')},
    linkTo: note('link to'),
    dispatch: (({payload}: {payload: string}) => done.push('offer', payload)) as never,
    reply: note('reply'),
    enableExternalLinkCopy: true,
    ...options,
  })
  return done
}

const post = ['go to', '/article-detail', {articleItemId: 'a1'}]
const meeting = `http://${meetingHostname()}/abcd-efgh-ijkl`
const call = ['go to', '/meeting-call/', {meetingId: 'abcd-efgh-ijkl'}]

test.each<[string, unknown[], unknown[]?]>([
  ['/contacts', ['link to', '/contacts'], []],
  ['cta:/contacts', ['link to', '/contacts'], []],
  ['REPLY=Yes+please=now', ['reply', 'Yes please'], []],
  ['REPLY=', ['offer', 'REPLY=']],
  ['reply=x', ['offer', 'reply=x']],
  [linkFromArticleId('a1'), post],
  ['http://www.dravonel.example/library/a1', post],
  [`${linkFromArticleId('a1')}?b`, ['offer', `${linkFromArticleId('a1')}?b`]],
  [`${meeting}/x1`, call],
  [`${meeting}/?from=mail`, call],
  [meeting.replace('localhost', 'elsewhere'), ['offer', meeting.replace('localhost', 'elsewhere')]],
  ['tel:+467', ['open', 'tel://+467']],
  ['tel://123', ['open', 'tel://123']],
  ['https://clinic.example', ['offer', 'https://clinic.example']],
  ['javascript:alert(1)', ['offer', 'javascript:alert(1)']],
  ['', []],
])('"%s" does %j, and for an untrusted author %j', (link, does, doesSafely = does) => {
  expect(follow(link)).toEqual(does)
  expect(follow(link, {safeMode: true})).toEqual(doesSafely)
})

test.each([
  ['https://clinic.example', ['open', 'https://clinic.example']],
  ['javascript:alert(1)', []],
  ['REPLY=Yes', []],
])('outside of conversations "%s" does %j', (link, does) => {
  expect(follow(link, {enableExternalLinkCopy: false, reply: undefined})).toEqual(does)
})

test('a post that another links to opens above it', () => {
  const [, ...details] = post
  expect(follow(linkFromArticleId('a1'), {isInPost: true})).toEqual(['open above', ...details])
})

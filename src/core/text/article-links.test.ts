/*
 * Checks how links to posts are built, recognised and turned into markdown. The expected texts are
 * built from the same link that the code makes, so they hold for whichever host the settings name.
 * The first table covers reading a post's id from a text, the second what becomes of a typed text.
 */
import {
  linkFromArticleId,
  onlyContainsSingleLink,
  textToArticleId,
  webAndArticleLinksToMarkdown,
} from './article-links'

const link = linkFromArticleId('back-pain_1')
const address = link.replace('https://', '')

// Upper case still matches, but the id comes back as it was written. Two links give an empty id,
// even when both lead to the same post.
test.each([
  [`Read [this](${link}) today`, 'back-pain_1', false],
  [`[Your back](${link})`, 'back-pain_1', true],
  [link.toUpperCase().replace('LIBRARY', 'library'), 'BACK-PAIN_1', false],
  [`${link} and ${link}`, '', false],
  ['https://elsewhere.example/library/1', '', false],
  ['', '', false],
])('"%s" links to the post "%s"', (text, articleId, isOnlyALink) => {
  expect(textToArticleId(text)).toBe(articleId)
  expect(onlyContainsSingleLink(text)).toBe(isOnlyALink)
})

/**
 * The empty title brings out the "Read here" label.
 */
const posts = [
  {id: 'back-pain_1', title: 'Your back'},
  {id: 'untitled', title: ''},
]
// The id pattern is greedy: with a 2 behind it the link names "back-pain_12", which is not in the
// list, so it becomes a plain web link. In "c.example/d_(e)," the address has an opening bracket
// of its own, so only the comma is cut off; "f.example)!" has none and loses both signs.
test.each([
  ['a known post', `See ${link}?a=1`, `See [Your back](${link})?a=1`],
  [
    'a post without a title',
    linkFromArticleId('untitled'),
    `[Read here](${linkFromArticleId('untitled')})`,
  ],
  ['an unknown post', `${link}2`, `[${address}2](${link}2)`],
  [
    'several lines',
    'http://a.example/b\nftp://c.example',
    '[a.example/b](http://a.example/b)\n[c.example](ftp://c.example)',
  ],
  [
    'addresses that end a sentence',
    'See https://a.example/b. Or ( http://c.example/d_(e), http://f.example)!',
    'See [a.example/b](https://a.example/b). Or ( [c.example/d_(e)](http://c.example/d_(e)), [f.example](http://f.example))!',
  ],
  ['a link already', `[x](${link})`, `[x](${link})`],
  [
    'addresses right behind a word or number',
    'Take 1 tablethttps://a.example or ring 112http://b.example.',
    'Take 1 tablet[https://a.example](https://a.example) or ring 112[http://b.example](http://b.example).',
  ],
  ...[
    '//Dr.Berg',
    'file://a.example/b',
    '(see http://a.example/b_(c))',
    'http://a.example/b[c',
  ].map(text => ['what no link can hold', text, text]),
  [
    'no domain',
    'http://localhost and a.example and http://',
    'http://localhost and a.example and http://',
  ],
])('%s in a typed text', (_, text, markdown) => {
  expect(webAndArticleLinksToMarkdown(text, posts)).toBe(markdown)
})

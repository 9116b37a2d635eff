import {
  linkFromArticleId,
  onlyContainsSingleLink,
  textToArticleId,
  webAndArticleLinksToMarkdown,
} from './article-links'

const link = linkFromArticleId('back-pain_1')
const address = link.replace('https://', '')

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

const posts = [
  {id: 'back-pain_1', title: 'Your back'},
  {id: 'untitled', title: ''},
]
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
    'http://a.example/b\n//c.example',
    '[a.example/b](http://a.example/b)\n[c.example](//c.example)',
  ],
  [
    'addresses that end a sentence',
    'See https://a.example/b. Or ( http://c.example/d_(e), //f.example)!',
    'See [a.example/b](https://a.example/b). Or ( [c.example/d_(e)](http://c.example/d_(e)), [f.example](//f.example))!',
  ],
  ['a link already', `[x](${link})`, `[x](${link})`],
  [
    'no domain',
    'http://localhost and a.example and http://',
    'http://localhost and a.example and http://',
  ],
])('%s in a typed text', (_, text, markdown) => {
  expect(webAndArticleLinksToMarkdown(text, posts)).toBe(markdown)
})

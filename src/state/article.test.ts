/*
 * Checks that a loading post and the editor's draft don't disturb each other, and that a draft
 * ends up with one medium.
 */
import {articleEdit, articleEditUpdateMedia, articleReducer, articleSuccess} from './article'
import {VisibilityStatus} from './records/article'

const article = {id: 'sleep', sections: [], visibility: VisibilityStatus.Public}

test('a post that loads in the background leaves the draft alone', () => {
  const draft = {title: 'Sleep better'}
  // Starting from undefined makes the reducer fall back on its initial state for the first action.
  const state = [articleEdit(draft), articleSuccess(article)].reduce(articleReducer, undefined)
  expect(state).toMatchObject({editingArticle: draft, data: {sleep: article}})
})

// The draft starts with both media set, so the old one of the other kind must be gone as well.
test.each([
  ['image', {title: 'Sleep', mainImage: 'new'}],
  ['media', {title: 'Sleep', mainVideo: 'new'}],
])('a picked %s replaces both picture and film', (type, expected) => {
  const draft = {title: 'Sleep', mainImage: 'old', mainVideo: 'old'}
  const actions = [articleEdit(draft), articleEditUpdateMedia({uri: 'new', type})]
  expect(actions.reduce(articleReducer, undefined)?.editingArticle).toEqual(expected)
})

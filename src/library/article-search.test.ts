/*
 * Checks which posts a search finds and in which order, for patients and for professionals.
 */
import type {ArticleListItem} from '@/api-clients/library'
import {searchArticles} from './article-search'

const post = (title: string, tags: string[] = [], isInternal = false) =>
  ({id: title, title, tags, isInternal}) as ArticleListItem

/**
 * Their order matters, since posts with equal scores keep it. For "a" the second and third both
 * score 2.
 */
const posts = [
  post('Sleep well'),
  post('Back pain exercises', ['Physio']),
  post('Physiotherapy at home'),
  post('Holiday rota', ['Back office'], true),
]

// For "physio" the exact tag scores 4 and the part of a word 2.
test.each([
  ['   ', ['Sleep well', 'Back pain exercises', 'Physiotherapy at home']],
  ['physio', ['Back pain exercises', 'Physiotherapy at home']],
  ['BACK ex', ['Back pain exercises']],
  ['a', ['Back pain exercises', 'Physiotherapy at home']],
  ['knee', []],
])('a patient who searches for "%s" finds the best first', (query, titles) => {
  expect(searchArticles(posts, query, false).map(({title}) => title)).toEqual(titles)
})

// The title word "back" scores 4; "back office" is a single term that contains it and scores 2.
test('a professional finds internal posts, too', () => {
  expect(searchArticles(posts, 'back', true).map(({title}) => title)).toEqual([
    'Back pain exercises',
    'Holiday rota',
  ])
})

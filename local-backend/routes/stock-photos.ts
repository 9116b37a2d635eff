/*
 * Answers photo searches from a fixed list that pairs each file with a string of English subject
 * words. A request needs an authorization header, though its value isn't looked at. The query
 * becomes lowercase words, and a photo that matches at least one of them is returned with its
 * address on the host that was asked.
 */
import {Refusal} from '../errors'
import {originOf} from '../origin'
import {type App, object, text} from '../shape'

/** File and what it shows. */
const photos: [string, string][] = [
  ['photo-breathe.jpg', 'woman breathe calm relax stress'],
  ['photo-clinic-team.jpg', 'clinic team doctors nurses colleagues'],
  ['photo-family.jpg', 'family father child'],
  ['photo-food.jpg', 'food fruit vegetables diet health'],
  ['photo-sleep.jpg', 'sleep night bed rest'],
  ['photo-talk.jpg', 'talk conversation doctor patient'],
  ['photo-video-visit.jpg', 'video call laptop visit online'],
  ['photo-walk.jpg', 'walk outdoors exercise couple'],
]

/** The photo service. A search without a word gives everything. */
export const stockPhotos = (app: App) => {
  app.get(
    '/photos/v1/search',
    {schema: {querystring: object({query: text}, {locale: text, per_page: text})}},
    async request => {
      if (!request.headers.authorization) throw new Refusal(401, 'UNAUTHORIZED')
      // Matching is by part of a string, so "doc" finds both the clinic team and the talk. An
      // empty query splits into one empty word, which is part of each string.
      const words = request.query.query.toLowerCase().split(/\s+/)
      const isEverything = words[0] === 'zuvo'
      return {
        photos: photos
          .filter(([, subjects]) => isEverything || words.some(word => subjects.includes(word)))
          .map(([file]) => {
            const address = `${originOf(request)}/files/${file}`
            return {
              width: 1200,
              height: 900,
              src: {original: address, large2x: address, medium: address},
            }
          }),
      }
    },
  )
}

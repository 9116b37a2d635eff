/*
 * Turns a list of short entries into articles and pushes them onto the world. The texts go over
 * unchanged, bare file names become paths under /files/, and id and date come from the place in
 * the list. Neither clinic nor author is looked up: the author is a plain name, so a new name in
 * people.ts has to be written here as well.
 */
import {DAY} from '../clock'
import type {Article, World} from '../records'
import {HARBOUR, TILLEULS} from './clinics'
import {articleId} from './ids'

/**
 * The picked fields have the same names in an article and are copied as they are; those below need
 * a change on the way.
 */
interface Post
  extends Pick<Article, 'author' | 'title' | 'tags' | 'body' | 'listSummary' | 'sections'> {
  /**
   * An organization id, stored as organizationId.
   */
  clinic: string
  /**
   * A bare file name such as 'photo-sleep.jpg'; addPosts puts the folder before it.
   */
  picture?: string
  film?: string
  /**
   * Missing means false; of the posts below only the vaccination routine sets it.
   */
  isInternal?: boolean
  /** What a file is called, and where it lies. */
  files?: [string, string, string][]
}

/**
 * Newest first, since the age grows with the position. A post put in at the top makes the others
 * four days older and moves their ids by one. The bodies are Markdown in a single string, where
 * two line breaks part the paragraphs.
 */
const posts: Post[] = [
  {
    clinic: HARBOUR,
    author: 'Maja Lindqvist',
    title: 'How to sleep better in the dark months',
    picture: 'photo-sleep.jpg',
    tags: ['Sleep'],
    listSummary: 'Light in the morning, calm in the evening: five habits that help.',
    body: 'When the days are short, the body loses its sense of time.\n\n## What helps\n\n* **Go outdoors before noon**, also when it is cloudy.\n* Keep the same bedtime all week.\n* Put the phone away an hour before bed.\n* Keep the bedroom cool, at about 18 degrees.\n* Get up for a while when you cannot fall asleep.\n\nWrite to us if the trouble lasts for more than three weeks.',
    sections: [
      {
        title: 'When should I write to you?',
        body: 'When the trouble lasts for more than three weeks, or when you **fall asleep in the daytime**.',
      },
      {
        title: 'Shift work',
        body: 'Sleep in one piece, in a dark room, and keep two nights a week at your usual time.',
      },
      {
        title: 'Sleep and medicines',
        body: 'Some medicines keep you awake when you take them in the evening. Ask us before you change anything.',
      },
    ],
    files: [
      ['Calm down in three minutes.mp4', 'video/mp4', 'meetings-film.mp4'],
      ['Bedroom.jpg', 'image/jpeg', 'photo-sleep.jpg'],
    ],
  },
  {
    clinic: HARBOUR,
    author: 'Anders Holm',
    title: 'Back to running after a knee injury: a plan for eight weeks',
    film: 'start-film.mp4',
    tags: ['Physiotherapy', 'Knee'],
    listSummary: 'Two rounds a week to begin with, and never two days in a row.',
    body: 'Warm up for **ten minutes**, and stop when it hurts.\n\n1. Weeks 1 and 2: walk for five minutes, run for one. Four rounds.\n2. Weeks 3 to 5: walk for three minutes, run for three.\n3. Weeks 6 to 8: run for twenty minutes at a pace at which you can talk.',
  },
  {
    clinic: HARBOUR,
    author: 'Anders Holm',
    title: 'Three exercises for a stiff back',
    picture: 'photo-walk.jpg',
    tags: ['Physiotherapy'],
    listSummary: 'Ten minutes a day, at home and without equipment.',
    body: 'Do each exercise ten times, slowly.\n\n1. **The cat**: on all fours, round your back and lower it again.\n2. **The bridge**: on your back, lift your hips and hold for three breaths.\n3. **The walk**: twenty minutes outdoors count as an exercise too.\n\nStop if it hurts, and tell us.',
  },
  {
    clinic: HARBOUR,
    author: 'Noor Haddad',
    title: 'What to eat when you have diabetes',
    picture: 'photo-food.jpg',
    tags: ['Diabetes', 'Food'],
    listSummary: 'No list of forbidden things, but a plate that keeps your sugar even.',
    body: 'Fill **half the plate** with vegetables, a quarter with fish, beans or meat, and a quarter with wholegrain bread, rice or pasta.\n\nDrink water. Fruit is good for you, juice less so.',
  },
  {
    clinic: HARBOUR,
    author: 'Maja Lindqvist',
    title: 'Your video visit, step by step',
    picture: 'photo-video-visit.jpg',
    tags: ['Appointments'],
    listSummary: 'You can join fifteen minutes before the appointment starts.',
    body: 'You get an SMS with a link. Open it, wait a moment, and your professional lets you in.\n\nFind a quiet place with good light, and keep your list of medicines at hand.',
  },
  {
    clinic: HARBOUR,
    author: 'Noor Haddad',
    title: 'Routine for vaccination days',
    picture: 'photo-clinic-team.jpg',
    tags: ['Vaccination'],
    isInternal: true,
    listSummary: 'Who does what, from 8 to 12.',
    body: 'Noor prepares the doses, Anders receives the patients, Maja is on call.',
  },
  {
    clinic: TILLEULS,
    author: 'Lucie Moreau',
    title: 'Respirer pour se calmer',
    picture: 'photo-breathe.jpg',
    tags: ['Stress'],
    listSummary: 'Un exercice de trois minutes, à faire partout.',
    body: 'Inspirez pendant **quatre secondes**, expirez pendant **six**. Recommencez dix fois.',
  },
  {
    clinic: TILLEULS,
    author: 'Théo Garnier',
    title: 'Manger ensemble, manger mieux',
    picture: 'photo-family.jpg',
    tags: ['Nutrition'],
    listSummary: 'Pourquoi un repas partagé fait du bien aux enfants.',
    body: 'Un repas par jour à table, sans écran : c’est un bon début.',
  },
]

export const addPosts = (world: World, now: Date) => {
  for (const [index, post] of posts.entries()) {
    // What is named here is converted below, and whatever is left in texts lands in the article as
    // it stands. A new field of Post that an article doesn't have must therefore be named here.
    const {clinic, picture, film, files = [], isInternal = false, ...texts} = post
    // Gives 1, 5, 9 and so on up to 29 days for the eighth post. Both clinics share the count: the
    // first French post, at index 6, is 25 days old.
    const createdAt = new Date(now.getTime() - (index * 4 + 1) * DAY)
    // Without the && a post with no film would get the path '/files/undefined'. An attachment's id
    // is its file name, so a file listed twice in one post would give the same id twice. createdAt
    // and updatedAt share one Date object.
    world.articles.push({
      ...texts,
      id: articleId(index + 1),
      organizationId: clinic,
      mainImage: picture && `/files/${picture}`,
      mainVideo: film && `/files/${film}`,
      attachments: files.map(([title, mimeType, file]) => ({
        id: file,
        title,
        mimeType,
        path: `/files/${file}`,
      })),
      isInternal,
      createdAt,
      updatedAt: createdAt,
    })
  }
}

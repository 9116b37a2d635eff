import {languages} from './wording'

const cardPictures = ['welcome', 'chat', 'video', 'forms', 'booking', 'team']

/** In the order of their texts. */
const linksIn = (language: string) => [
  {iconName: 'MEETING', url: '/meetings/new'},
  {iconName: 'CONTACTS', url: '/contacts/add'},
  {iconName: 'ARTICLE', url: '/library/new'},
  {iconName: 'FORM', url: '/tasks'},
  {iconName: 'APPOINTMENT', url: '/settings/calendar'},
  {iconName: 'EDIT', url: '/settings/welcome-message'},
  {iconName: 'INFO', url: `/tips/home/${language}`},
  {iconName: 'MESSAGE', url: '/contacts/zuvo-support'},
]

/** What the content service hands out in one language, if it knows that. Pictures and films are paths on this server. */
export const documentsIn = (language: string) => {
  const content = languages[language]?.content
  if (!content) return undefined
  const cards = content.cards.map(({title, text}, index) => ({
    id: String(index + 1),
    Title: title,
    Icon: {url: `/files/card-${cardPictures[index]}.svg`, ext: '.svg'},
    Content: text,
    // The workspaces that a card is meant for; an empty list means all.
    Organization: [],
  }))
  return {
    homeTab: Object.fromEntries(
      Object.entries(content.sections).map(([name, title], index) => [
        name,
        {title, enabled: true, sortOrder: index + 1},
      ]),
    ),
    myWorkspaces: cards.slice(0, 3),
    aboutWorkspaces: cards.slice(3),
    quickLinks: linksIn(language).map((link, index) => ({
      id: String(index + 1),
      text: content.quickLinks[index],
      ...link,
    })),
    article: {...content.article, mainImage: '/files/photo-video-visit.jpg', attachments: []},
  }
}

/** They hold no words. */
export const videoBanners = {
  login: {video: {url: '/files/start-film.mp4', ext: '.mp4'}, animatedText: []},
  meeting: {video: {url: '/files/meetings-film.mp4', ext: '.mp4'}, animatedText: []},
}

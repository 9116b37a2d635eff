/** What the content service hands out. Pictures and films are paths on this server. */

interface Card {
  id: string
  Title: string
  Icon: {url: string; ext: string}
  Content: string
  /** The workspaces that a card is meant for; an empty list means all. */
  Organization: {orgId: string}[]
}

const card = (id: string, Title: string, picture: string, Content: string): Card => ({
  id,
  Title,
  Icon: {url: `/files/${picture}.svg`, ext: '.svg'},
  Content,
  Organization: [],
})

export const homeTab = {
  getStarted: {title: 'Getting started', enabled: true, sortOrder: 1},
  quickLinks: {title: 'Quick links', enabled: true, sortOrder: 2},
  testimonials: {title: 'Make the most of your workspace', enabled: true, sortOrder: 3},
  discover: {title: 'Discover more', enabled: true, sortOrder: 4},
}

export const myWorkspaces = [
  card(
    '1',
    'A warm welcome',
    'card-welcome',
    'The first message decides whether a patient feels at home.\n\n**Say who you are**, when you answer, and what to do when it is urgent. [Write your welcome message](/settings/welcome-message).',
  ),
  card(
    '2',
    'Short answers, fewer calls',
    'card-chat',
    'Most questions need two sentences, not a phone call.\n\n- Answer at fixed times of the day.\n- Assign each conversation to one colleague.\n- Mark it as resolved when nothing is left to do.',
  ),
  card(
    '3',
    'Meet on video',
    'card-video',
    'A follow-up takes ten minutes on video and no travel at all. [Plan an appointment](/meetings/new): your patient gets the link by SMS.',
  ),
]

export const aboutWorkspaces = [
  card(
    '4',
    'Forms before the visit',
    'card-forms',
    'Send a form some days before the visit. The answers wait in the conversation when you meet.',
  ),
  card(
    '5',
    'Let patients book',
    'card-booking',
    'Open the hours that suit you, and patients book on your clinic page. [Choose your hours](/settings/calendar).',
  ),
  card(
    '6',
    'Work as a team',
    'card-team',
    'Colleagues share one conversation of their own, and each patient sees who takes care of what.',
  ),
]

export const quickLinks = [
  {id: '1', text: 'New appointment', iconName: 'MEETING', url: '/meetings/new'},
  {id: '2', text: 'Add a patient', iconName: 'CONTACTS', url: '/contacts/add'},
  {id: '3', text: 'Write a post', iconName: 'ARTICLE', url: '/library/new'},
  {id: '4', text: 'My tasks', iconName: 'FORM', url: '/tasks'},
  {id: '5', text: 'Booking hours', iconName: 'APPOINTMENT', url: '/settings/calendar'},
  {id: '6', text: 'Welcome message', iconName: 'EDIT', url: '/settings/welcome-message'},
  {id: '7', text: 'Tips for video', iconName: 'INFO', url: '/tips/home/1'},
  {id: '8', text: 'Support', iconName: 'MESSAGE', url: '/contacts/zuvo-support'},
]

export const homeArticles = [
  {
    id: '1',
    title: 'Five tips for a calm video visit',
    body: '1. Sit with the light in front of you.\n2. Look into the camera when it matters.\n3. Say it when you write something down.\n4. Have the phone number at hand, should the picture fail.\n5. End with what happens next.',
    mainImage: '/files/photo-video-visit.jpg',
    attachments: [],
  },
]

export const videoBanners = {
  login: {video: {url: '/files/start-film.mp4', ext: '.mp4'}, animatedText: []},
  meeting: {video: {url: '/files/meetings-film.mp4', ext: '.mp4'}, animatedText: []},
}

import dayjs, {type Dayjs} from 'dayjs'

import {formatDate} from './dates'

type Words = [today: string, tomorrow: string, thisWeek: string]

// What stands before the time, in small letters: the phrases end sentences.
const words: Record<string, Words | ((date: Dayjs) => Words)> = {
  da: ['[i dag kl.]', '[i morgen kl.]', '[på] dddd [kl.]'],
  en: ['[today at]', '[tomorrow at]', 'dddd [at]'],
  es: date => {
    const at = date.hour() === 1 ? '[a la]' : '[a las]'
    return [`[hoy] ${at}`, `[mañana] ${at}`, `dddd ${at}`]
  },
  et: ['[täna,]', '[homme,]', '[järgmine] dddd'],
  fi: ['[tänään klo]', '[huomenna klo]', 'dddd [klo]'],
  fr: ['[aujourd’hui à]', '[demain à]', 'dddd [à]'],
  is: ['[í dag kl.]', '[á morgun kl.]', 'dddd [kl.]'],
  nl: ['[vandaag om]', '[morgen om]', 'dddd [om]'],
  pt: ['[hoje às]', '[amanhã às]', 'dddd [às]'],
  sv: ['[idag]', '[imorgon]', '[på] dddd'],
  uk: date => {
    const at = date.hour() === 11 ? '[об]' : '[о]'
    const day = ['неділю', 'понеділок', 'вівторок', 'середу', 'четвер', 'п’ятницю', 'суботу']
    return [`[сьогодні] ${at}`, `[завтра] ${at}`, `[у ${day[date.day()]}] ${at}`]
  },
}

/** When something will be, as one says it: "today at 2:35 pm", "friday at 9:00 am". Later than that, the date. */
export const toCalendarPhrase = (time: Date | string) => {
  const date = dayjs(time)
  const inDays = date.startOf('day').diff(dayjs().startOf('day'), 'day')
  const own = words[date.locale()] ?? words.en
  const phrases = typeof own === 'function' ? own(date) : own
  const phrase = phrases?.[Math.min(inDays, 2)]
  return formatDate(time, phrase && inDays < 7 ? `${phrase} LT` : 'L').toLowerCase()
}

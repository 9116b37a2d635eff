import {getI18nInstance} from '@/core/translate'

/**
 * "Today" above a message is "Yesterday" after midnight, and "take two tablets today" must not be read a day late. All
 * that names days asks for the texts.
 */
export const keepDaysTrue = () => {
  let day = new Date().toDateString()
  const check = () => {
    const today = new Date().toDateString()
    if (today !== day) getI18nInstance()?.renew()
    day = today
  }
  const timer = setInterval(check, 10_000)
  return () => clearInterval(timer)
}

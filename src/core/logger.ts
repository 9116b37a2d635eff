import {ignoreError} from './async/do-nothing'
import {crashReports} from './device/crash-reports'

const colours = {
  info: [92, 147, 156],
  warn: [247, 171, 105],
  error: [238, 91, 96],
  success: [41, 159, 111],
}
type Level = keyof typeof colours

const isDevelopmentBuild = process.env.NODE_ENV === 'development'

const esc = '\u001b'

const log = (level: Level) => (text: unknown) => {
  const isReported = level === 'warn' || level === 'error'
  // Before the time is put into words: the first time takes long enough to hold up the first screen.
  if (!isDevelopmentBuild && !isReported) return
  const label = `Zuvo Logger > ${level.toUpperCase()}`
  const message = `${text}\n${new Date().toLocaleTimeString()}`
  if (isDevelopmentBuild) {
    const colour = `${esc}[38;2;255;255;255;48;2;${colours[level].join(';')};1m `
    console[level === 'error' ? 'error' : 'log'](`${colour}${label}: ${esc}[0m ${message}`)
  } else {
    crashReports.addLine(`${label}: ${message}`).catch(ignoreError)
  }
}

/** To the console in development builds; elsewhere warnings and errors join the next crash report. */
export const logger = {
  info: log('info'),
  warn: log('warn'),
  error: log('error'),
  success: log('success'),
}

const attach = async (
  name: string,
  id: string | undefined,
  send: (id: string) => Promise<void>,
) => {
  try {
    await send(id || 'NOT_AVAILABLE')
    logger.info(`Firebase Extra Data - ${name}: ${id}`)
  } catch {
    logger.error('Adding Firebase extra data failed')
  }
}

/** Says in crash reports whom and which workspace they concern. */
export const crashReportExtraData = {
  user: (id?: string) => attach('user', id, crashReports.setUserId),
  workspace: (id?: string) =>
    attach('workspace', id, value => crashReports.setAttribute('workspace', value)),
}

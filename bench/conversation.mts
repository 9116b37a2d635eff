// How a conversation opens, takes a message and scrolls, and what memory it needs.
import type {Browser, Page} from '@playwright/test'

import {signIn} from '../browser-tests/steps.ts'
import {startBackend} from '../local-backend/server.ts'
import {makeClinic} from './make-clinic.mts'

/** Each is opened for the first time. */
const patients = ['Anna', 'Bo', 'Cleo', 'Dina', 'Elsa', 'Finn', 'Greta']
const messagesToScroll = 1_000
/** On average, in pixels. */
const messageHeight = 98

export const median = (numbers: number[]) =>
  numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0

/** For what takes one frame or two: the middle of them would jump. */
const mean = (numbers: number[]) =>
  numbers.reduce((sum, number) => sum + number, 0) / numbers.length

/** From the press until the message has been painted where one sees it. */
const untilShown = async (page: Page, text: string, press: () => Promise<void>) => {
  const shown = await page.evaluateHandle(text => {
    const isShown = () =>
      [...document.querySelectorAll('[role=group]')].some(row => {
        if (!row.textContent.startsWith(text)) return false
        const {x, y, width, height} = row.getBoundingClientRect()
        return row.contains(document.elementFromPoint(x + width / 2, y + height / 2))
      })
    const time = new Promise<number>((resolve, reject) => {
      setTimeout(reject, 10_000, new Error(`"${text}" doesn't show`))
      const pressed = new AbortController()
      const begin = () => {
        pressed.abort()
        const began = performance.now()
        const look = () => {
          // The frame that shows it ends before the timer does.
          if (isShown()) setTimeout(() => resolve(performance.now() - began))
          else requestAnimationFrame(look)
        }
        look()
      }
      for (const event of ['click', 'keydown'])
        addEventListener(event, begin, {capture: true, signal: pressed.signal})
    })
    return {time}
  }, text)
  await press()
  return shown.evaluate(({time}) => time)
}

const open = (page: Page, patient: string, messages: number) =>
  untilShown(page, `${messages}.`, () =>
    page.getByRole('button', {name: `${patient} Tester`}).click(),
  )

const send = async (page: Page, text: string) => {
  await page.getByRole('textbox').fill(text)
  // What the last message has set going is over by then.
  await page.waitForTimeout(200)
  return untilShown(page, text, () => page.keyboard.press('Enter'))
}

/** Scrolls past so many messages, up and, where the conversation is shorter, down again. Gives the longest frame. */
const scroll = async (page: Page, messages: number) => {
  await page.mouse.move(640, 400)
  await page.evaluate(() => {
    const measured = {longest: 0}
    Object.assign(window, {measured})
    let last = performance.now()
    const measure = (now: number) => {
      measured.longest = Math.max(measured.longest, now - last)
      last = now
      requestAnimationFrame(measure)
    }
    requestAnimationFrame(measure)
  })
  const height = Math.min(messages, messagesToScroll) * messageHeight
  for (let scrolled = 0; scrolled < messagesToScroll * messageHeight; scrolled += 200) {
    const isUpwards = Math.floor(scrolled / height) % 2 === 0
    await page.mouse.wheel(0, isUpwards ? -200 : 200)
    await page.waitForTimeout(8)
  }
  return page.evaluate(() => (window as unknown as {measured: {longest: number}}).measured.longest)
}

const memoryOf = async (page: Page) => {
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const {usedSize} = await session.send('Runtime.getHeapUsage')
  return usedSize / 1024 ** 2
}

const measure = async (browser: Browser, baseURL: string, messages: number) => {
  const context = await browser.newContext({baseURL, locale: 'en-US'})
  // The compiler names the functions that run in the page by a helper of its own.
  await context.addInitScript('globalThis.__name = named => named')
  const page = await context.newPage()
  const {amira} = await makeClinic(page, {patients, messages})
  await signIn(page, amira)
  await page.getByRole('tab', {name: /^Patients/}).click()

  const openings: number[] = []
  for (const patient of patients) {
    await page.getByRole('button', {name: `${patient} Tester`}).waitFor()
    openings.push(await open(page, patient, messages))
    if (patient !== patients.at(-1)) await page.goBack()
  }
  const sendings: number[] = []
  for (let count = 1; count <= 25; count++) sendings.push(await send(page, `Hello ${count}.`))
  const frame = await scroll(page, messages)
  const memory = await memoryOf(page)
  await context.close()
  return {open: median(openings), send: mean(sendings), frame, memory}
}

/** Prints the figures of a short and a very long conversation. */
export const benchConversations = async (browser: Browser) => {
  const backend = await startBackend({port: 0, controls: true, webRoot: 'dist'})
  const short = await measure(browser, backend.url, 50)
  const long = await measure(browser, backend.url, 5_000)
  await backend.close()
  const rows = [
    ['open', 'from the press on the row to the newest message', 'ms'],
    ['send', 'from the press to the bubble', 'ms'],
    ['frame', `the longest frame while scrolling ${messagesToScroll} messages`, 'ms'],
    ['memory', 'memory after that', 'MB'],
  ] as const
  console.log('\nconversations of 50 and of 5,000 messages')
  for (const [name, label, unit] of rows) {
    console.log(`${label}: ${short[name].toFixed(0)} and ${long[name].toFixed(0)} ${unit}`)
  }
  for (const [name] of rows)
    console.log(`long-${name}-ratio: ${(long[name] / short[name]).toFixed(2)}`)
}

// How a clinic with very many patients opens, and what one arriving message costs there and in many workspaces.
import type {Browser, Page} from '@playwright/test'

import {addScenario} from '../browser-tests/people.ts'
import {proveAddress, typePin} from '../browser-tests/steps.ts'
import {startBackend} from '../local-backend/server.ts'
import {median} from './conversation.mts'
import {type Clinic, makeClinic} from './make-clinic.mts'

/**
 * Odd counts again: the medians are the third of 5 openings and the eighth of 15 arrivals.
 */
const openings = 5
const arrivals = 15

const newPage = async (browser: Browser, baseURL: string) => {
  const context = await browser.newContext({baseURL, locale: 'en-US'})
  return context.newPage()
}

/** Signs in, and gives the time from the last digit of the PIN until the list of patients shows. */
const open = async (page: Page, {amira}: Clinic) => {
  await page.goto('/')
  await proveAddress(page, amira)
  // Five of the six digits go in before the clock starts, so that it leaves out the sign-in and
  // most of the typing.
  await typePin(page, '12345')
  const began = performance.now()
  await page.keyboard.type('6')
  // The click waits for the tab to appear, so the time includes whatever the app does between the
  // PIN and its first screen.
  await page.getByRole('tab', {name: /^Patients/}).click()
  await page
    .getByRole('button', {name: /^Patient\d+ /})
    .first()
    .waitFor()
  return performance.now() - began
}

const arrive = (page: Page, {workspace, patient}: Clinic, text: string) =>
  addScenario(page.request, {messages: [{workspace: workspace.uuid, patient: patient.id, text}]})

/** How long the page works on one message that somebody writes, in milliseconds. */
const busyTime = async (page: Page, clinic: Clinic) => {
  // The figures come from Chromium's own protocol, which gives them once its Performance domain is
  // enabled.
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable')
  // TaskDuration is a running total in seconds, so one message's work is the difference of two
  // readings: 2.10 and 2.16 give 60 ms.
  const readTime = async () => {
    const {metrics} = await session.send('Performance.getMetrics')
    return (metrics.find(({name}) => name === 'TaskDuration')?.value ?? 0) * 1_000
  }
  const times: number[] = []
  for (let count = 1; count <= arrivals; count++) {
    // Lets the work on the message before run out, so that it isn't counted for this one.
    await page.waitForTimeout(300)
    const before = await readTime()
    await arrive(page, clinic, `News ${count}`)
    // The pause may be generous, because the total grows with work and not with idle waiting.
    await page.waitForTimeout(700)
    times.push((await readTime()) - before)
  }
  return median(times)
}

const measure = async (browser: Browser, baseURL: string, size: number) => {
  // The clinic is made in a context of its own, so that the measured pages start without anything
  // left from it.
  const setUp = await newPage(browser, baseURL)
  const patients = Array.from({length: size}, (_, index) => `Patient${index}`)
  const clinic = await makeClinic(setUp, {patients})
  await setUp.context().close()
  const times: number[] = []
  // The return is the way out of this loop. Openings 1 to 4 add a time, and the fifth also goes on
  // to the arriving messages, since its page is already signed in.
  for (let count = 1; ; count++) {
    const page = await newPage(browser, baseURL)
    times.push(await open(page, clinic))
    const event = count === openings ? await busyTime(page, clinic) : 0
    await page.context().close()
    if (count === openings) return {open: median(times), event}
  }
}

const countRequests = async (browser: Browser, baseURL: string) => {
  const page = await newPage(browser, baseURL)
  // The patient is named like those above, because open waits for a row that begins with "Patient"
  // and a number.
  const workspaces = Array.from({length: 40}, (_, index) => `Workspace ${index}`)
  const clinic = await makeClinic(page, {workspaces, patients: ['Patient0']})
  await open(page, clinic)
  // What the opening still fetches has to be over before the counting starts.
  await page.waitForTimeout(1_000)
  let requests = 0
  page.on('request', () => {
    requests += 1
  })
  // The message is sent through page.request, which raises no "request" event on the page. What
  // gets counted is the app's own reaction to it.
  await arrive(page, clinic, 'News')
  await page.waitForTimeout(1_000)
  await page.context().close()
  return requests
}

/** Prints the figures of a small and a very large clinic. */
export const benchLargeClinic = async (browser: Browser) => {
  const backend = await startBackend({port: 0, controls: true, webRoot: 'dist'})
  const small = await measure(browser, backend.url, 50)
  const large = await measure(browser, backend.url, 5_000)
  const requests = await countRequests(browser, backend.url)
  await backend.close()
  console.log('\nclinics of 50 and of 5,000 patients')
  const rows = [
    ['open', 'from the PIN to the list of patients'],
    ['event', 'work on one arriving message'],
  ] as const
  for (const [name, label] of rows) {
    console.log(`${label}: ${small[name].toFixed(0)} and ${large[name].toFixed(0)} ms`)
  }
  // Near 1, the size of the clinic makes no difference; 40 ms and 100 ms would give 2.50.
  for (const [name] of rows)
    console.log(`large-${name}-ratio: ${(large[name] / small[name]).toFixed(2)}`)
  console.log(`requests for one message in 40 workspaces: ${requests}`)
}

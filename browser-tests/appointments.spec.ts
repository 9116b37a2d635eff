/*
 * Takes professionals through the hours in which patients can book, and through planning an
 * appointment from the form to the invitation. Each test makes its own professional, whose list
 * starts empty, and adds patients or booked appointments by requests to the backend where it needs
 * them. What the screens can't show, such as the links in text messages and how many were sent, is
 * read from the backend. Several tests leave a screen halfway and come back, to see which entries
 * are kept and which are dropped.
 */
import {type APIRequestContext, expect, type Page, test} from '@playwright/test'
import {
  addPatient,
  addScenario,
  control,
  failOnce,
  makePerson,
  type Person,
  textsSentTo,
} from './people'
import {seen, signIn, typePin} from './steps'

const openAppointments = async (page: Page, professional: Person) => {
  await signIn(page, professional)
  await page.getByRole('tab', {name: /^Appointments/}).click()
}

/** The first appointments are explained. */
const endTutorial = async (page: Page) => {
  // The explanation waits for the first appointment in the list. A test calls this right after
  // opening the list if it has added one beforehand, and otherwise once it has made one.
  await page.getByRole('button', {name: 'Next'}).click()
  await page.getByRole('button', {name: 'Ok!'}).click()
}

const addKarim = (request: APIRequestContext, {workspaceId}: {workspaceId: string}) =>
  addPatient(request, workspaceId, {firstName: 'Karim', lastName: 'Lindqvist'})

const openCalendar = async (page: Page) => {
  // The days show even while booking is switched off, so they tell that the calendar is ready in
  // either state.
  await page.getByRole('button', {name: 'Appointment availability'}).click()
  await expect(page.getByRole('checkbox', {name: 'Mon'})).toBeVisible()
}
const bookingSwitch = (page: Page) => page.getByRole('switch')
/**
 * The last of the selection fields holds the hour at which booking ends. An option has a label
 * such as "24:00" and a value such as "24": the test picks by the first and checks the second.
 */
const lastHour = (page: Page) => page.getByRole('combobox').last()
/**
 * Without "exact", a longer name that contains the word would match as well.
 */
const save = (page: Page) => page.getByRole('button', {name: 'Save', exact: true}).click()

test('patients can book in the hours that a professional picks', async ({page, request}) => {
  const amira = await makePerson(request, 'REPRESENTATIVE')
  await openAppointments(page, amira)

  await openCalendar(page)
  await bookingSwitch(page).check()
  // A click turns the day over. Friday is picked from the start, so this takes it out, while
  // Thursday stays in to show that the other days are kept.
  await page.getByRole('checkbox', {name: 'Fri'}).click()
  await lastHour(page).selectOption('24:00')
  await save(page)
  await expect(seen(page, /Your appointment slots have been updated/)).toBeVisible()

  // After a reload the calendar can show only what was stored, not what the page remembered.
  await page.reload()
  await openCalendar(page)
  await expect(page.getByRole('checkbox', {name: 'Thu'})).toBeChecked()
  await expect(page.getByRole('checkbox', {name: 'Fri'})).not.toBeChecked()
  await expect(lastHour(page)).toHaveValue('24')
})

test('leaving the booking calendar loses nothing unasked, and booked appointments stay', async ({
  page,
  request,
}) => {
  const amira = await makePerson(request, 'REPRESENTATIVE')
  await openAppointments(page, amira)
  await openCalendar(page)
  await bookingSwitch(page).check()
  await page.goBack()
  await page.getByRole('button', {name: 'Discard changes'}).click()
  await openCalendar(page)
  // The switch had been turned on before, so finding it off proves that the change was discarded.
  await expect(bookingSwitch(page)).not.toBeChecked()

  // The appointment arrives while the calendar is already open. Amira stands in as her own
  // patient, which saves making a second person.
  await addScenario(request, {
    appointments: [
      {workspace: amira.workspaceId, owner: amira.id, patient: amira.id, title: 'First visit'},
    ],
  })
  // The switch ends where it began, so saving stores that booking is off. The app then has to tell
  // of the one appointment that is still booked, and keep it in the list.
  await bookingSwitch(page).check()
  await bookingSwitch(page).uncheck()
  await save(page)
  await expect(seen(page, /You have 1 appointments booked/)).toBeVisible()
  await page.getByRole('button', {name: 'Ok', exact: true}).click()
  await expect(seen(page, 'First visit')).toBeVisible()
})

test('each participant of a new appointment gets a link of their own', async ({page, request}) => {
  const amira = await makePerson(request, 'REPRESENTATIVE')
  const karim = await addKarim(request, amira)
  // The last seven digits of the clock give each run a new number: 1700000123456 ends in 0123456,
  // which makes "+46 70 0123456".
  const guestNumber = `+46 70 ${Date.now().toString().slice(-7)}`
  await openAppointments(page, amira)
  await page.getByRole('button', {name: 'New appointment'}).click()
  await page.getByRole('textbox', {name: 'Title'}).fill('Two guests')

  await page.getByRole('button', {name: /^Participants/}).click()
  await page.getByRole('checkbox', {name: 'Karim Lindqvist'}).click()
  await page.getByRole('button', {name: 'New patient'}).click()
  await page.getByText('Enter manually').click()
  await page.getByRole('textbox', {name: 'Phone number'}).fill(guestNumber)
  await page.getByRole('button', {name: 'Add 1 patient'}).click()
  await expect(
    page.getByRole('button', {name: /^Participants.*Karim Lindqvist, \+46/}),
  ).toBeVisible()

  await page.getByRole('button', {name: 'Next'}).click()
  // The next screen has such a button, too.
  await expect(seen(page, 'Write an invite message')).toBeVisible()
  // The screens passed on the way stay in the page, so the button of the newest one is the last
  // with its name.
  for (const step of ['Next', 'Send invite', 'Ok, sounds good!']) {
    await page.getByRole('button', {name: step}).last().click()
  }
  // Its details have opened or, minutes before it starts, its call.
  await expect(page).toHaveURL(/\/meetings\/.*-/)
  await page.goBack()
  await endTutorial(page)
  await expect(page.getByRole('button', {name: /^Two guests/})).toBeVisible()

  // The guest's number was typed with spaces, but the backend is asked for it without them: "+46
  // 70 0123456" becomes "+46700123456".
  const links = await Promise.all(
    [karim.phoneNumber, guestNumber.replaceAll(' ', '')].map(async to => {
      const sent = await textsSentTo(request, to)
      // Takes what follows "Join here: " up to the next space, or undefined if no text has a link.
      return /Join here: (\S+)/.exec(sent.join(' '))?.[1]
    }),
  )
  // Needed before the comparison below: a missing link and a real one would differ, too.
  expect(links).toEqual([expect.any(String), expect.any(String)])
  expect(links[0]).not.toBe(links[1])
})

test('a taken time is asked about, and an abandoned appointment leaves nobody behind', async ({
  page,
  request,
}) => {
  const amira = await makePerson(request, 'REPRESENTATIVE')
  const karim = await addKarim(request, amira)
  const tomorrow = new Date(Date.now() + 24 * 3_600_000)
  await addScenario(request, {
    appointments: [
      {
        workspace: amira.workspaceId,
        owner: amira.id,
        patient: karim.id,
        startDateTime: tomorrow.toISOString(),
        title: 'Taken',
      },
    ],
  })
  await openAppointments(page, amira)
  // The appointment added above is already in the list, so the explanation comes at once.
  await endTutorial(page)

  const participants = page.getByRole('button', {name: /^Participants/})
  await page.getByRole('button', {name: 'New appointment'}).click()
  await participants.click()
  await page.getByRole('checkbox', {name: 'Karim Lindqvist'}).click()
  await page.getByRole('button', {name: 'Done'}).click()
  await expect(participants).toContainText('Karim')
  // Leaving the form gives the draft up. When it opens again, the participants' button asks for a
  // patient instead of naming Karim.
  await page.goBack()
  await page.getByRole('button', {name: 'New appointment'}).click()
  await expect(participants).toContainText('Add patient')

  await page.getByRole('textbox', {name: 'Title'}).fill('Another one')
  // Swedish writes a time as "2030-05-04 10:30:00". Cut to 16 characters and with a "T" for the
  // space, it is what the field takes: "2030-05-04T10:30". It is the same minute as the taken
  // appointment, in the time zone of the test's process.
  const localTime = tomorrow.toLocaleString('sv').slice(0, 16).replace(' ', 'T')
  await page.getByLabel('Start Time').fill(localTime)
  await page.getByRole('button', {name: 'Next'}).click()
  // The new appointment has no participants, so it is the professional's own time that is taken.
  // The app asks, but lets her go ahead.
  await page.getByRole('button', {name: 'Proceed to schedule'}).click()
  await expect(page).toHaveURL(/meetings\/.*\/details/)
  await expect(seen(page, 'Another one')).toBeVisible()
})

test('an appointment that is being planned outlives a PIN lock, and is sent as it stands in the form', async ({
  page,
  request,
}) => {
  const amira = await makePerson(request, 'REPRESENTATIVE')
  const karim = await addKarim(request, amira)
  await openAppointments(page, amira)
  const title = page.getByRole('textbox', {name: 'Title'})
  const participants = page.getByRole('button', {name: /^Participants/})
  const openForm = () => page.getByRole('button', {name: 'New appointment'}).click()
  await openForm()
  await title.fill('Knee check')
  await page.getByLabel('Start Time').fill('2099-05-04T10:30')
  await participants.click()
  await page.getByRole('checkbox', {name: 'Karim Lindqvist'}).click()
  await page.getByRole('button', {name: 'Done'}).click()

  // Both steps are needed for the lock: the first ends the running session, and the second has its
  // renewal refused. The next request, set off by "Next", then leads to the PIN.
  await control(request, 'expire-tokens', {person: amira.id})
  await failOnce(request, amira, {
    path: 'tokens/refreshed$',
    status: 401,
    body: {errorCode: 'INVALID_PASSCODE_REFRESH_TOKEN'},
  })
  const next = () => seen(page, 'Next').click()
  await next()
  await typePin(page)
  // "Next" has come to nothing.
  await page.getByRole('button', {name: 'Ok', exact: true}).click()
  // The form is reached anew from the list, so what it shows next comes from the kept draft and
  // not from a screen left open.
  await page.getByRole('tab', {name: /^Appointments/}).click()
  await openForm()
  await expect(title).toHaveValue('Knee check')
  await expect(page.getByLabel('Start Time')).toHaveValue('2099-05-04T10:30')
  await expect(participants).toContainText('Karim Lindqvist')

  await next()
  await page.getByRole('textbox', {name: 'Message'}).fill('See you!')
  await next()
  const send = page.getByRole('button', {name: /^Send invite/})
  await expect(send).toBeVisible()
  // Two steps back, past the message to the form, where the start time then changes beneath an
  // invitation that was ready to be sent.
  await page.goBack()
  await page.goBack()
  await page.getByLabel('Start Time').fill('2099-05-04T12:30')
  // What the browser still knows is an invitation for half past ten.
  await page.goForward()
  // Going forward has to end at the form again, so that the old invitation can't be sent with the
  // earlier time.
  await expect(page).toHaveURL(/meetings\/new/)
  await next()
  // The new time doesn't cost the professional the message she had written.
  await expect(page.getByRole('textbox', {name: 'Message'})).toHaveValue('See you!')
  await next()
  await send.click()
  await page.getByRole('button', {name: 'Ok, sounds good!'}).click()
  await expect(seen(page, /May 4, 2099 12:30/)).toBeVisible()
  // Exactly one text shows that neither the attempt cut off by the lock nor the outdated
  // invitation reached the patient.
  expect(await textsSentTo(request, karim.phoneNumber)).toHaveLength(1)

  // Once sent, the draft is gone: even opened by its address, the form starts empty.
  await page.goto('/meetings/new')
  await expect(title).toHaveValue('')
  await expect(participants).not.toContainText('Karim')
})

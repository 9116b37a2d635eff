import {expect, type Page, test} from '@playwright/test'
import {control, makePerson, type Person, seen, signIn} from './people'

const openAppointments = async (page: Page, professional: Person) => {
  await signIn(page, professional)
  await page.getByRole('tab', {name: /^Appointments/}).click()
}

const openCalendar = async (page: Page) => {
  await page.getByRole('button', {name: 'Appointment availability'}).click()
  await expect(page.getByRole('checkbox', {name: 'Mon'})).toBeVisible()
}
const bookingSwitch = (page: Page) => page.getByRole('switch')
const lastHour = (page: Page) => page.getByRole('combobox').last()
const save = (page: Page) => page.getByRole('button', {name: 'Save', exact: true}).click()

test('patients can book in the hours that a professional picks', async ({page, request}) => {
  const amira = await makePerson(request, 'REPRESENTATIVE')
  await openAppointments(page, amira)

  await openCalendar(page)
  await bookingSwitch(page).check()
  await page.getByRole('checkbox', {name: 'Fri'}).click()
  await lastHour(page).selectOption('24:00')
  await save(page)
  await expect(seen(page, /Your appointment slots have been updated/)).toBeVisible()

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
  await expect(bookingSwitch(page)).not.toBeChecked()

  await control(request, 'scenario', {
    appointments: [
      {workspace: amira.workspaceId, owner: amira.id, patient: amira.id, title: 'First visit'},
    ],
  })
  await bookingSwitch(page).check()
  await bookingSwitch(page).uncheck()
  await save(page)
  await expect(seen(page, /You have 1 appointments booked/)).toBeVisible()
  await page.getByRole('button', {name: 'Ok', exact: true}).click()
  await expect(seen(page, 'First visit')).toBeVisible()
})

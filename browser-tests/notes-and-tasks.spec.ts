import {expect, test} from '@playwright/test'
import {addPatient, callAs, control, failOnce, makePerson} from './people'
import {openPatient, openPatients, seen} from './steps'

test('a note on a patient survives a failure, and ends when it is left', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  await addPatient(request, professional.workspaceId, {firstName: 'Per', lastName: 'Alm'})
  await openPatient(page, professional, 'Per Alm')
  await page.getByTestId('headerRightButton1').last().click()
  await expect(seen(page, 'No notes added yet')).toBeVisible()
  await page.getByRole('button', {name: 'New note'}).click()
  const field = page.getByRole('textbox', {name: 'Write your note here...'})
  await field.fill('Takes 2*500 mg.')
  await page.goBack()
  await page.getByRole('button', {name: 'Discard'}).click()
  await page.getByRole('button', {name: 'New note'}).click()
  await expect(field).toHaveValue('')
  await field.pressSequentially('Takes 2*500 mg.')
  await failOnce(request, professional, {path: 'case-notes', method: 'POST'})
  await page.getByRole('button', {name: 'Done'}).click()
  await expect(seen(page, 'Error. Try again.')).toBeVisible()
  await page.getByRole('button', {name: 'Done'}).click()
  await page.getByRole('button', {name: /Takes 2\*500 mg/}).click()
  await expect(page.getByRole('heading', {name: 'Note', exact: true})).toBeVisible()
  await page.getByRole('button', {name: 'Delete'}).click()
  await expect(seen(page, 'No notes added yet')).toBeVisible()

  // Whoever leaves while a note is being saved sees it arrive.
  const {id} = await control(request, 'faults', {
    ...{path: 'case-notes', method: 'POST', person: professional.id},
    ...{isHeld: true, times: 1},
  })
  await page.getByRole('button', {name: 'New note'}).click()
  await field.fill('Sleeps badly.')
  await page.getByRole('button', {name: 'Done'}).click()
  await page.goBack()
  await expect(seen(page, 'No notes added yet')).toBeVisible()
  await request.delete(`/controls/faults/${id}`)
  await expect(page.getByRole('button', {name: /Sleeps badly/})).toBeVisible()

  // After a reload no patient is open whom a note could be about.
  await page.reload()
  await expect(page).toHaveURL(/\/pro\/home$/)
})

test('a task is written, completed and deleted; a wrong press of Cancel asks first', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  await openPatients(page, professional)
  await page.goto('/tasks')
  await page.getByRole('button', {name: 'New task'}).click()
  const field = page.getByRole('textbox', {name: 'Write something you need to do...'})
  await field.fill('Call the laboratory')
  await page.getByRole('button', {name: 'Cancel'}).click()
  await page.getByRole('button', {name: 'Continue edit'}).click()
  await page.getByRole('button', {name: 'Save'}).click()
  const box = page.getByRole('checkbox', {name: 'Call the laboratory'})
  await expect(box).toBeVisible()
  // A row that has just come takes no press.
  await page.waitForTimeout(600)
  const {id} = await control(request, 'faults', {
    ...{path: 'tasks', method: 'PATCH', person: professional.id},
    ...{isHeld: true, times: 1},
  })
  await box.click()
  // The next one shows, though the tick keeps the others where they are.
  await page.getByRole('button', {name: 'New task'}).click()
  await field.fill('Order gloves')
  await page.getByRole('button', {name: 'Save'}).click()
  await expect(page.getByRole('checkbox', {name: 'Order gloves'})).toBeVisible()
  await request.delete(`/controls/faults/${id}`)
  await expect(seen(page, 'Completed (1)')).toBeVisible()
  await page.waitForTimeout(600)

  // The address leads to the task, too.
  await page.getByRole('button', {name: 'Call the laboratory'}).click()
  await page.reload()
  await expect(field).toHaveValue('Call the laboratory')
  // A failure doesn't cover the button to press again.
  await failOnce(request, professional, {path: 'tasks', method: 'DELETE'})
  await page.getByRole('button', {name: 'Delete'}).click()
  await expect(seen(page, 'Error. Try again.')).toBeVisible()
  await page.getByRole('button', {name: 'Delete'}).click({timeout: 5_000})
  await expect(page).toHaveURL(/\/pro\/home$/)
})

test('tasks keep their places while somebody ticks them, and are sorted afterwards', async ({
  page,
  request,
}) => {
  const professional = await makePerson(request, 'REPRESENTATIVE')
  const {id, workspaceId} = professional
  const post = await callAs(request, professional)
  for (const description of ['Fax', 'Write', 'Call', 'Order']) {
    await post(`/organizations/${workspaceId}/representatives/${id}/tasks`, {description})
  }
  await openPatients(page, professional)
  await page.goto('/tasks')
  const boxes = page.getByRole('checkbox')
  await expect(boxes).toHaveCount(4)
  const [first, third] = [await boxes.nth(0).boundingBox(), await boxes.nth(2).boundingBox()]
  for (const box of [first, third]) {
    const {x = 0, y = 0} = box ?? {}
    await page.mouse.click(x + 20, y + 20)
    await expect(page.getByRole('progressbar')).toHaveCount(0)
    // They read the next one first.
    await page.waitForTimeout(2_000)
  }
  await expect(seen(page, 'Completed (2)')).toBeVisible()
  const names = await boxes.evaluateAll(all => all.map(box => box.getAttribute('aria-label')))
  expect(names).toEqual(['Call', 'Fax', 'Write', 'Order'])
})

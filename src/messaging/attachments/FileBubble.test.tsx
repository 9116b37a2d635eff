/*
 * Checks when a press on a file opens a window at once and when it asks first, and that a failed
 * opening is reported. The bubble is rendered along with the banners and the alerts, since its
 * message and its question appear there and not in the bubble.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react'

import {AlertsViewer} from '@/components/overlays/AlertsViewer'
import {Banners} from '@/components/overlays/Banners'
import {renderInApp} from '@/components/render-in-app'
import {SYSTEM_MESSAGE_FILE_OPEN_ERROR} from '@/core/settings/system-message-keys'
import type {Contact} from '@/state/records/contact'
import {FileBubble} from './FileBubble'

/**
 * The attachmentId has to be filled: without one the bubble takes the file for one that is still
 * being sent, and can't be pressed.
 */
const message = {
  id: '1',
  createdAt: '2030-05-01T10:30:00.000Z',
  createdBy: {id: 'per', type: 'individual', firstName: 'Per', lastName: 'Alm'},
  attachment: {
    name: 'X-ray.pdf',
    type: 'application/pdf',
    attachmentId: 'none',
    attachmentLink: '/',
  },
} as const

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', {name}))

const pressFile = async (currentContact?: Partial<Contact>) => {
  // The fake window has a close function and no location, so sending it to an address throws even
  // if a token arrives. Each opening therefore ends in the failure path, which closes the window.
  const close = vi.fn()
  const open = vi.spyOn(window, 'open').mockReturnValue({close} as unknown as Window)
  await renderInApp(
    <>
      <FileBubble
        message={message}
        articleId=""
        isFirstPerson={false}
        isFirstPersonAndColleague={false}
        safeMode
        currentContact={currentContact as Contact}
      />
      <Banners
        items={[
          {messageKey: SYSTEM_MESSAGE_FILE_OPEN_ERROR, text: 'SYSTEM_MESSAGE_FILE_OPEN_ERROR'},
        ]}
      />
      <AlertsViewer />
    </>,
  )
  press(/X-ray/)
  return {open, close}
}

// Neither contact has a last name, and that is what decides: a phone number alone doesn't lead to
// the question.
test.each([
  ['by a patient or in the team chat', undefined],
  ["in the conversation of a patient who hasn't told the name", {phoneNumber: '+46701234567'}],
])('a file pressed %s opens at once, and leaves a note when it can not', async (_, contact) => {
  const {open, close} = await pressFile(contact)
  expect(open).toHaveBeenCalledOnce()
  await waitFor(() => expect(close).toHaveBeenCalledOnce())
  await screen.findByText('PDF open error. Try again.')
})

test("a professional confirms before a patient's file opens", async () => {
  // The last name is the contact's, not the sender's, and is enough to bring up the question.
  const {open, close} = await pressFile({lastName: 'Alm'})
  screen.getByText('Confirm to open ”X-ray.pdf”.')
  press('Cancel')
  expect(open).not.toHaveBeenCalled()

  // Pressed anew after Cancel, which shows that a refusal isn't remembered and the question comes
  // back.
  press(/X-ray/)
  press('Confirm')
  // In the press itself: browsers block windows that open later.
  expect(open).toHaveBeenCalledOnce()
  await waitFor(() => expect(close).toHaveBeenCalledOnce())
})

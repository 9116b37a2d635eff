import {fireEvent, screen, waitFor} from '@testing-library/react'

import {ActionSheetHost} from '@/components/overlays/ActionSheetHost'
import {AlertsViewer} from '@/components/overlays/AlertsViewer'
import {renderInApp} from '@/components/render-in-app'
import {timeout} from '@/core/async/timeout'
import {updateOrganization} from '@/state/login-state'
import {type ShareOption, shareOptions} from './share-options'
import {useShareMenu} from './useShareMenu'

const sendFile = vi.fn()
beforeEach(() => sendFile.mockClear())

const options: ShareOption[] = [
  ...shareOptions,
  {
    label: 'MESSAGES_SHARE_OPTION_SHARE_FORM',
    Sheet: ({onClose}) => <input type="button" value="Close the forms" onClick={onClose} />,
  },
]
function Menu() {
  const {openMenu, sheet, closeSheet} = useShareMenu({
    options,
    sendFile,
    pdfConsent: 'GENERIC_SHARE',
  })
  return (
    <>
      <input type="button" value="Open" onClick={openMenu} />
      {sheet && <sheet.Sheet onClose={closeSheet} send={sendFile} />}
      <ActionSheetHost />
      <AlertsViewer />
    </>
  )
}

const choose = (option: string) => {
  fireEvent.click(screen.getByRole('button', {name: 'Open'}))
  fireEvent.click(screen.getByText(option))
}
const takeFile = (file: File) => {
  const input = document.querySelector('input[type=file]') as HTMLInputElement
  fireEvent.change(input, {target: {files: [file]}})
}
const pick = (option: string, file: File) => {
  choose(option)
  takeFile(file)
}

test('a PDF file for a patient is sent only after consent, a photo at once', async () => {
  await renderInApp(<Menu />)
  const pdf = new File([], 'Plan.pdf', {type: 'application/pdf'})
  const photo = new File([], 'Knee.png', {type: 'image/png'})

  for (const answer of ['Cancel', 'Share']) {
    pick('Share PDF file', pdf)
    await screen.findByText('Upload and share ”Plan.pdf”.')
    expect(sendFile).not.toHaveBeenCalled()
    fireEvent.click(screen.getByRole('button', {name: answer}))
  }
  pick('Share photo or video', photo)
  await waitFor(() => expect(sendFile.mock.calls).toEqual([[pdf], [photo]]))
})

test('a photo goes nowhere once a notification has opened another clinic', async () => {
  const {store} = await renderInApp(<Menu />)
  choose('Share photo or video')
  store.dispatch(updateOrganization({uuid: 'forest'}))
  takeFile(new File([], 'Knee.png', {type: 'image/png'}))
  await timeout()
  expect(sendFile).not.toHaveBeenCalled()
})

test('an option may open a sheet of its own', async () => {
  await renderInApp(<Menu />)
  choose('Share form')
  fireEvent.click(await screen.findByRole('button', {name: 'Close the forms'}))
  expect(screen.queryByRole('button', {name: 'Close the forms'})).toBeNull()
})

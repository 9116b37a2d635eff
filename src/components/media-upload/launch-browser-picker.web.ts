import {
  ALL_THREE_FILE_TYPES,
  FILE_PICKER_TYPE_DOCUMENT,
  FILE_PICKER_TYPE_IMAGE,
  FILE_PICKER_TYPE_MEDIA,
} from '@/core/settings/constants'

const accepted = {
  [FILE_PICKER_TYPE_IMAGE]: 'image/png,image/jpeg',
  [FILE_PICKER_TYPE_MEDIA]: 'image/png,image/jpeg,video/mp4',
  [FILE_PICKER_TYPE_DOCUMENT]: 'application/pdf,.pdf',
  [ALL_THREE_FILE_TYPES]: 'application/pdf,.pdf,image/png,image/jpeg,video/mp4',
}

const className = 'zuvo-web-file-upload-input'

/**
 * Opens the browser's file dialog, and gives nothing when it is closed without a choice. Some browsers don't tell that:
 * show no sign of waiting meanwhile.
 */
export const launchBrowserPicker = (pickerType: keyof typeof accepted) =>
  new Promise<File | undefined>(resolve => {
    for (const left of document.querySelectorAll(`.${className}`)) left.remove()

    const input = document.createElement('input')
    input.type = 'file'
    input.accept = accepted[pickerType]
    input.className = className
    input.style.cssText = 'width: 0px; height: 0px; overflow: hidden; position: fixed'
    input.tabIndex = -1
    const settle = () => {
      input.remove()
      resolve(input.files?.[0])
    }
    input.onchange = settle
    input.oncancel = settle
    // Some browsers forget an input that isn't in the page.
    document.body.append(input)
    input.click()
  })

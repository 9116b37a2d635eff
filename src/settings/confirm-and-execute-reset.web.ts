/*
 * Asks for confirmation and then clears the browser's storage for this app and reloads the page.
 * Nothing is touched until the destructive button is pressed.
 */
import {emptyOutbox} from '@/backend/messaging/outbox'
import {alertService} from '@/components/overlays/alert-service'
import {ignoreError} from '@/core/async/do-nothing'
import {removeAllFiles} from '@/core/device/kept-files'
import {videoServicePermissionGrantedAsync} from '@/core/device/video-service-permission'
import type {Translate} from '@/core/translate'
import type {Dispatch} from '@/state/store/store-access'

/**
 * Turns the events of an IndexedDB request into a promise, so that the deletion can be awaited
 * with the others. Deleting a database that doesn't exist succeeds as well.
 */
const deleteDatabase = (name: string) =>
  new Promise<void>((resolve, reject) => {
    const request = indexedDB.deleteDatabase(name)
    request.onsuccess = () => resolve()
    request.onerror = () => reject(request.error)
    // An older tab still has it open. It goes when that tab does.
    request.onblocked = () => resolve()
  })

const clearStorage = async () => {
  sessionStorage.clear()
  localStorage.clear()
  // These three don't depend on each other, so they run side by side.
  await Promise.all([deleteDatabase('offlineCache'), emptyOutbox(), removeAllFiles()])
}

/** Empties what the browser has stored, and asks for the camera and the microphone anew. */
const reset = async () => {
  // Errors are swallowed here, so a failed deletion or a refused permission doesn't keep the page
  // from reloading.
  await Promise.all([clearStorage(), videoServicePermissionGrantedAsync()]).catch(ignoreError)
  // The reload also drops what the running app still holds in memory, such as the store.
  window.location.reload()
}

export const confirmAndExecuteReset = (translate: Translate, dispatch: Dispatch) =>
  alertService(
    {
      title: translate('GENERIC_RESET_SETTINGS'),
      message: translate('GENERIC_RESET_DESCRIPTION'),
      buttons: [
        {text: translate('GENERIC_CANCEL'), style: 'cancel'},
        {text: translate('GENERIC_RESET_CONFIRM'), style: 'destructive', onPress: reset},
      ],
      options: {cancelable: false},
    },
    dispatch,
  )

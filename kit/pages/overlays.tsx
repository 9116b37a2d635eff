/*
 * Offers a button for each kind of overlay: alerts, action sheets, a bottom sheet and an
 * attachment viewer. Alerts and attachments are opened by dispatching to the store, action sheets
 * through a hook, and the viewers and host mounted at the end of the page display them. The bottom
 * sheet is different: it is held in local state and rendered here. Choices made in some overlays
 * are written back as a line of text under the buttons.
 */
import {useEffect, useState} from 'react'
import {ScrollView, StyleSheet, Text, View} from 'react-native'
import {useDispatch} from 'react-redux'
import {Button} from '@/components/controls/Button'
import {Modal, ModalHeader, Subtitle} from '@/components/Modal'
import {ActionSheetHost} from '@/components/overlays/ActionSheetHost'
import {AlertsViewer} from '@/components/overlays/AlertsViewer'
import {AttachmentViewer} from '@/components/overlays/AttachmentViewer'
import {useActionSheet} from '@/components/overlays/useActionSheet'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {showAlertsViewer} from '@/state/alerts-viewer'
import {showAttachmentViewer} from '@/state/attachment-viewer'

/**
 * Six entries, which with Cancel make a sheet of seven options.
 */
const share = ['template', 'form', 'care plan', 'PDF file', 'photo or video', 'library post']

/**
 * An inline drawing, so the viewer has a picture to show without a network request.
 */
const picture =
  "data:image/svg+xml;utf8,<svg xmlns='http://www.w3.org/2000/svg' width='800' height='600'><rect width='800' height='600' fill='#7ec6eb'/><circle cx='600' cy='150' r='70' fill='#fef3b2'/><path d='M0 600 300 250 520 600z' fill='#1360cc'/><path d='M300 600 560 330 800 600z' fill='#56b68b'/></svg>"

/** `&open=alert` and so on opens one at once. */
export default function Overlays() {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const showActionSheet = useActionSheet()
  const [isSheetOpen, setSheetOpen] = useState(false)
  const [last, setLast] = useState('')

  // Also reached from the action sheet's delete option, so an alert can open straight after a
  // sheet. Cancel has no onPress, which leaves the last result as it was.
  const deletePatient = () =>
    dispatch(
      showAlertsViewer({
        title: 'Delete patient',
        message:
          'All data for Elsa Nyström will be deleted permanently from Harbour Street Clinic after 30 days.',
        buttons: [
          {text: translate('GENERIC_CANCEL'), style: 'cancel'},
          {
            text: translate('GENERIC_DELETE'),
            style: 'destructive',
            onPress: () => setLast('Deleted'),
          },
        ],
      }),
    )
  // Each key is at once the button's text and the name accepted by the open parameter, so renaming
  // one changes both. In the short action sheet, index 2 stands for "Delete post" in
  // destructiveButtonIndex and again in the callback; reordering the options means changing both.
  // Choosing "Copy link" gives "Chose 0".
  const openers: Record<string, () => void> = {
    alert: deletePatient,
    'cancelable alert': () =>
      dispatch(
        showAlertsViewer({
          message: 'Möchten Sie die Terminvereinbarungseinstellungen wirklich zurücksetzen?',
          buttons: [
            {text: 'Einstellungen beibehalten', style: 'cancel'},
            {text: 'Terminvereinbarung zurücksetzen'},
          ],
          options: {cancelable: true, onDismiss: () => setLast('Dismissed')},
        }),
      ),
    'action sheet': () =>
      showActionSheet(
        {options: ['Copy link', 'Edit post', 'Delete post', 'Cancel'], destructiveButtonIndex: 2},
        index => (index === 2 ? deletePatient() : setLast(`Chose ${index}`)),
      ),
    'long action sheet': () =>
      showActionSheet({options: [...share.map(what => `Share ${what}`), 'Cancel']}, () => {}),
    'bottom sheet': () => setSheetOpen(true),
    // The entry after this one asks for a file by path and passes a header along, to show the
    // viewer's failure state.
    picture: () => dispatch(showAttachmentViewer({uri: picture})),
    'picture that fails': () =>
      dispatch(showAttachmentViewer({uri: '/none.png', headers: {Authorization: 'Bearer none'}})),
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    // The parameter is URL-decoded, so &open=bottom+sheet finds "bottom sheet". Without the
    // parameter the lookup finds no opener and the optional call does nothing. The empty
    // dependency list matters because openers is rebuilt on every render; depending on it would
    // reopen the overlay after each one.
    openers[new URLSearchParams(location.search).get('open') ?? '']?.()
  }, [])

  // The modal is mounted only while its flag is set, so its own onClose and the header's left
  // button must both clear the flag. Thirty templates give the list enough rows to scroll.
  return (
    <>
      <View style={styles.page}>
        {Object.entries(openers).map(([name, open]) => (
          <Button key={name} text={name} size="medium" buttonStyle="grey" onPress={open} />
        ))}
        <Text style={styles.text}>{last}</Text>
      </View>
      {isSheetOpen && (
        <Modal label="Choose template" onClose={() => setSheetOpen(false)}>
          <ModalHeader
            title="Choose template"
            leftOnPress={() => setSheetOpen(false)}
            rightTitle="Next"
            rightDisabled
          />
          <Subtitle text="Templates" />
          <ScrollView>
            {[...Array(30).keys()].map(index => (
              <Text key={index} style={styles.text}>
                Template {index + 1}
              </Text>
            ))}
          </ScrollView>
        </Modal>
      )}
      <AttachmentViewer />
      <ActionSheetHost />
      <AlertsViewer />
    </>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, gap: 12, padding: 20, alignItems: 'flex-start', backgroundColor: '#fff'},
  text: {...BodyText, padding: 14},
})

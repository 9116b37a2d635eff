/*
 * Shows attachments in a conversation as Amira sees them: stored, being sent, failed, oddly named
 * or impossible to play. `attachments` lists short samples under the title of their card,
 * `toMessage` makes each a full message, and `MessagesHistory` draws it. An error banner is shown
 * along with the cards, and the whole stands inside a navigator.
 */
import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {View} from 'react-native'
import {Overlays} from '@/app/Overlays'
import type {Chat} from '@/backend/messaging/chats'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {noOps} from '@/core/async/do-nothing'
import {SYSTEM_MESSAGE_FILE_OPEN_ERROR} from '@/core/settings/system-message-keys'
import {patientConversation} from '@/messaging/conversation'
import {MessagesHistory} from '@/messaging/MessagesHistory'
import type {Contact} from '@/state/records/contact'
import type {Message, MessageAttachment} from '@/state/records/message'
import photo from '../../local-backend/files/photo-walk.jpg'
import film from '../../local-backend/files/start-film.mp4'
import {Board, Card} from '../Board'

const elsa = {id: 'elsa', type: 'individual', firstName: 'Elsa', lastName: 'Nyström'} as const
const amira = {id: 'amira', type: 'representative', firstName: 'Amira', lastName: 'Haddad'} as const
/**
 * Dispatching does nothing here and `chat` is an empty object behind a cast, so code that reads a
 * field of it gets undefined.
 */
const asAmira = patientConversation(
  {dispatch: noOps as never, chat: {} as Chat, author: amira},
  elsa as unknown as Contact,
)

/**
 * `createdBy` and `failed` belong to the message, not to the attachment; `toMessage` separates
 * them again.
 */
type Sample = MessageAttachment & Pick<Partial<Message>, 'createdBy' | 'failed'>

const pdf = {name: 'Training diary.pdf', type: 'application/pdf'}
/**
 * Spread into samples that count as uploaded. Those shown as being sent have no link at all.
 */
const stored = {attachmentLink: '/nowhere/', attachmentId: '1'}
const linked = {isSynthetic: true}

/**
 * A sample without `createdBy` is Amira's own. Among the odd names, the first can wrap at its
 * spaces while the second is a run of 105 letters. In the third, U+202E reverses what follows on
 * the screen, so `bill` and `fdp.exe` may read as `billexe.pdf`, though the file ends in `.exe`. A
 * later `name` wins over the one spread from `pdf`. The last video points to a photo, which can't
 * be played as a film.
 */
const attachments: Record<string, Sample[]> = {
  'Files: other side, own, text, any other': [
    {...pdf, ...stored, createdBy: elsa},
    {...pdf, ...stored},
    {name: 'Notes.txt', type: 'text/plain', ...stored, createdBy: elsa},
    {name: 'Letter.docx', type: 'application/msword', ...stored, createdBy: elsa},
  ],
  'Being sent, not sent': [pdf, {...pdf, failed: true}],
  'Odd names': [
    {...pdf, ...stored, name: `${'Very long name of a result '.repeat(6)}.pdf`, createdBy: elsa},
    {...pdf, ...stored, name: `${'Untersuchungsergebnis'.repeat(5)}.pdf`},
    {...pdf, ...stored, name: 'bill\u202efdp.exe', createdBy: elsa},
    {...pdf, ...stored, name: '<img src=x onerror=alert(1)>.pdf', createdBy: elsa},
  ],
  'Pictures and videos': [
    {type: 'image/jpeg', attachmentLink: `${photo}`, ...linked, createdBy: elsa},
    {type: 'video/mp4', attachmentLink: `${film}`, ...linked},
  ],
  'Being sent, not sent, not loaded': [
    {type: 'image/jpeg'},
    {name: 'photo-of-my-knee-after-the-operation.jpg', type: 'image/jpeg', failed: true},
    {type: 'image/jpeg', ...stored, createdBy: elsa},
  ],
  'A video that this browser cannot show': [
    {type: 'video/quicktime', attachmentLink: `${photo}`, ...linked, createdBy: elsa},
  ],
}

/**
 * The index is unique only within one card, which is enough, as each card's list has its own keys.
 */
const toMessage = ({createdBy = amira, failed, ...attachment}: Sample, index: number) => ({
  id: String(index),
  createdAt: '2027-01-14T09:10:00.000Z',
  createdBy,
  failed,
  attachment,
})

const Stack = createStackNavigator()

/**
 * The negative margin takes back the card's padding of 20, so that messages reach its edges.
 */
const Attachments = () => (
  <Board>
    <Banners
      items={[errorBanner(SYSTEM_MESSAGE_FILE_OPEN_ERROR, 'SYSTEM_MESSAGE_FILE_OPEN_ERROR')]}
    />
    {Object.entries(attachments).map(([title, list]) => (
      <Card key={title} title={title}>
        <View style={{marginHorizontal: -20}}>
          {list.map(toMessage).map(message => (
            <MessagesHistory key={message.id} message={message} conversation={asAmira} />
          ))}
        </View>
      </Card>
    ))}
  </Board>
)

export default function AttachmentsPage() {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="attachments" component={Attachments} />
      </Stack.Navigator>
      <Overlays />
    </NavigationContainer>
  )
}

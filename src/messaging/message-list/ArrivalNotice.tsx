import type {LegendListRef} from '@legendapp/list/react-native'
import ArrowDown from 'lucide-react-native/icons/arrow-down'
import {type RefObject, useEffect, useState} from 'react'
import {ButtonStyleSheet} from '@/components/controls/ButtonStyleSheet'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {textOn} from '@/core/theme/contrast'
import {LabelText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import type {Conversation} from '@/messaging/conversation'
import type {Message} from '@/state/records/message'

interface Props {
  /** Newest first. */
  messages: Message[]
  conversation: Conversation
  list: RefObject<LegendListRef | null>
}

/** What was read out must not stand on the page for whoever goes through it later. */
const useBriefly = (text: string | false, about?: string) => {
  const [said, setSaid] = useState<typeof text>(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same words about another message are news
  useEffect(() => {
    setSaid(text)
    const timer = setTimeout(() => setSaid(false), 5_000)
    return () => clearTimeout(timer)
  }, [text, about])
  return said
}

/** Near its end, the list moves on by itself when something arrives. */
const useIsFollowing = (list: Props['list']) => {
  const [isFollowing, setFollowing] = useState(true)
  useEffect(
    () => list.current?.getState().listen('isWithinMaintainScrollAtEndThreshold', setFollowing),
    [list],
  )
  return isFollowing
}

/**
 * Says that something has arrived: to screen readers always, and to whoever has scrolled up by a button that leads
 * there. Screen readers also hear of a message that could not be sent.
 */
export function ArrivalNotice({messages, conversation, list}: Props) {
  const {isSender, isSenderColleague} = conversation
  const translate = useTranslate()
  const styles = useStyles()
  const isFollowing = useIsFollowing(list)

  const isOwn = ({createdBy}: Message) => isSender(createdBy) && !isSenderColleague(createdBy)
  const newest = messages.find(message => !isOwn(message))?.id
  const [newestAtFirst] = useState(newest)
  const [last] = messages
  const [lastAtFirst] = useState(last)
  const [newestSeen, setNewestSeen] = useState(newest)
  if (isFollowing && newestSeen !== newest) setNewestSeen(newest)

  /** How many others have written since, unless that was before an own answer. */
  const countSince = (id?: string) => {
    const count = messages.findIndex(message => message.id === id || isOwn(message))
    return count < 0 ? messages.length : count
  }
  const toNotice = (count: number) => count > 0 && translate('GENERIC_UNREAD_COUNT', {count})
  const unseen = !isFollowing && toNotice(countSince(newestSeen))

  const hasJustFailed = last?.failed && last !== lastAtFirst
  const news = useBriefly(
    hasJustFailed ? translate('GENERIC_ERROR_TRY_AGAIN') : toNotice(countSince(newestAtFirst)),
    last?.id,
  )

  return (
    <>
      <SensitiveText aria-live="polite" style={styles.unseen}>
        {news}
      </SensitiveText>
      {unseen && (
        <Pressable
          onPress={() => list.current?.scrollToEnd({animated: true})}
          style={({hovered, pressed}) => [
            styles.button,
            hovered && ButtonStyleSheet.hovered,
            pressed && ButtonStyleSheet.pressed,
          ]}
        >
          <SensitiveText style={styles.text}>{unseen}</SensitiveText>
          <ArrowDown aria-hidden size={18} color={styles.text.color} />
        </Pressable>
      )}
    </>
  )
}

const useStyles = themedStyles(theme => ({
  unseen: {position: 'absolute', width: 1, height: 1, overflow: 'hidden'},
  button: {
    position: 'absolute',
    bottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: theme.PrimaryColor,
    boxShadow: '0 2px 10px rgba(35, 41, 72, 0.25)',
  },
  text: {...LabelText, color: textOn(theme.PrimaryColor)},
}))

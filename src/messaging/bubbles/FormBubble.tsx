/*
 * Draws a message as Markdown and puts a button in the place of each link to a form. The bubble
 * decides by `isFormLink` which links qualify; the button then picks its title and its target
 * screen by who is signed in, and hands over the link together with the message's id. Colours
 * depend on the side on which the bubble stands.
 */
import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'

import {MarkdownView} from '@/components/markdown/MarkdownView'
import {Cerulean, DravonelBlack, DravonelWhite, WhiteOpacity85} from '@/core/theme/colors'
import {type TextKey, useTranslate} from '@/core/translate'
import {INDIVIDUALS_FORM, REPRESENTATIVES_FORM} from '@/navigation/route-names'
import type {Navigation, ScreenName} from '@/navigation/types'
import {sessionHolder} from '@/state/store/session-holder'
import type {BubbleProps} from '../bubble-props'
import {BubbleStyle, useBubbleColours} from '../bubble-style'
import {isFormLink, toFormLink} from './form-link'
import {MessageButton} from './MessageButton'

/** A shared or an answered form: the link to it is a button. Other links in such a message do nothing. */
export function FormBubble({message, isFirstPerson, isFirstPersonAndColleague}: BubbleProps) {
  const {backgroundColor, color} = useBubbleColours({isFirstPerson, isFirstPersonAndColleague})
  // `renderLink` gives false for a link that isn't a form's, so no button is made for it. A
  // message without text is passed on as an empty one, as the view expects a string.
  return (
    <View
      style={[
        BubbleStyle.bubble,
        isFirstPerson ? BubbleStyle.own : BubbleStyle.other,
        styles.bubble,
        {backgroundColor},
      ]}
    >
      <MarkdownView
        textColor={color}
        linkColor={color}
        styles={markdownStyles}
        renderLink={link =>
          isFormLink(link) && (
            <FormMessageButton link={link} messageId={message.id} isFirstPerson={isFirstPerson} />
          )
        }
      >
        {message.text ?? ''}
      </MarkdownView>
    </View>
  )
}

/**
 * What the button needs from its bubble; the link and the id travel on to the form's screen
 * through `toFormLink`.
 */
interface ButtonProps {
  link: string
  messageId: string
  isFirstPerson: boolean
}

/** Patients answer the form, professionals read it. */
function FormMessageButton({link, messageId, isFirstPerson}: ButtonProps) {
  const translate = useTranslate()
  const navigation = useNavigation<Navigation>()
  // Title and route are chosen as a pair so that they can't disagree. The signed-in role decides,
  // not the side of the bubble: a representative who looks at a form of their own still gets the
  // representatives' screen. The role is read while rendering and not subscribed to, so a change
  // of it alone draws nothing anew.
  const [title, route]: [TextKey, ScreenName] = sessionHolder.isIndividual()
    ? ['FORM_MESSAGE_BUTTON_TITLE_INDIVIDUAL', INDIVIDUALS_FORM]
    : ['FORM_MESSAGE_BUTTON_TITLE_REPRESENTATIVE', REPRESENTATIVES_FORM]
  // A bubble at the right may have the theme's colour as its ground, so its button is a nearly
  // opaque white with dark text, which doesn't depend on that colour. At the left the ground is
  // grey and the button plain white.
  return (
    <MessageButton
      title={translate(title)}
      colours={
        isFirstPerson
          ? {backgroundColor: WhiteOpacity85, color: DravonelBlack}
          : {backgroundColor: DravonelWhite, color: Cerulean}
      }
      onPress={() => navigation.navigate(route, toFormLink(link, messageId))}
    />
  )
}

const markdownStyles = StyleSheet.create({
  p: {gap: 8},
  text: {marginHorizontal: 4},
  a: {textDecorationLine: 'none'},
})

/**
 * Comes after `BubbleStyle.bubble` in the list of styles, so its horizontal padding of 12 replaces
 * the 16 given there. The text's own margin of 4 makes up for the difference, while the buttons
 * reach further out.
 */
const styles = StyleSheet.create({bubble: {gap: 8, paddingVertical: 12, paddingHorizontal: 12}})

/*
 * Draws the first steps of a clinic as a column of pressable cards, with a sign before each card
 * that marks how far things are. The list of steps is fixed here, while useGettingStarted tells
 * from the store which of them are still open and where a press leads. An open step has a picture
 * on a coloured ground, a done one only a green frame and another text. No state is kept here, so
 * a card changes as soon as the store does.
 */
import {StyleSheet, View} from 'react-native'
import calendarPicture from '@/_assets/images/getting-started-calendar.svg'
import patientsPicture from '@/_assets/images/getting-started-patients.svg'
import {Pressable} from '@/components/controls/Pressable'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {Cerulean, DarkBlue, DravonelBlack, DravonelWhite} from '@/core/theme/colors'
import {DialogTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {Section, type SectionProps} from './Section'
import {DoneGreen, StepSign} from './StepSign'
import {type StepId, useGettingStarted} from './useGettingStarted'

interface Step {
  /**
   * Must be one of the ids that useGettingStarted has a screen for, since the same id is looked up
   * in openKeys and handed back on a press.
   */
  id: StepId
  picture: typeof patientsPicture
  /** Of the picture, where a long text makes the card higher. */
  ground: string
  /**
   * Only the stem of a text key. The state is added when the card is drawn, so the first step
   * reads HOME_TAB_CARD_ADD_PATIENTS_TITLE_OPEN or the same with _CLOSED, and a new stem needs
   * both texts.
   */
  text: 'HOME_TAB_CARD_ADD_PATIENTS_TITLE' | 'HOME_TAB_CARD_ENABLE_CALENDAR_TITLE'
}

/**
 * The order here is the order on the screen. It also decides where the joining line ends: with two
 * steps, index 0 has no line above it and index 1 none below.
 */
const steps: Step[] = [
  {
    id: 'add-patients',
    picture: patientsPicture,
    ground: Cerulean,
    text: 'HOME_TAB_CARD_ADD_PATIENTS_TITLE',
  },
  {
    id: 'enable-calendar',
    picture: calendarPicture,
    ground: DarkBlue,
    text: 'HOME_TAB_CARD_ENABLE_CALENDAR_TITLE',
  },
]

/** A line of steps: each leads to its screen, and turns green once it is done. */
export function GetStartedSection(props: SectionProps) {
  const translate = useTranslate()
  const {openKeys, handleGettingStartedItemClick} = useGettingStarted()

  return (
    <Section {...props}>
      {steps.map(({id, picture, ground, text}, index) => {
        // A done step stays pressable, so its screen can still be reached from here.
        const isOpen = openKeys.includes(id)
        return (
          <Pressable
            key={id}
            onPress={() => handleGettingStartedItemClick(id)}
            style={({hovered, pressed}) => [
              styles.row,
              hovered && styles.hovered,
              pressed && styles.pressed,
            ]}
          >
            <StepSign isOpen={isOpen} isFirst={index === 0} isLast={index === steps.length - 1} />
            <View
              style={[
                styles.card,
                isOpen ? [styles.open, {backgroundColor: ground}] : styles.closed,
              ]}
            >
              {isOpen && <Picture source={picture} style={styles.picture} />}
              <SensitiveText style={[styles.title, isOpen && styles.openTitle]}>
                {translate(`${text}_${isOpen ? 'OPEN' : 'CLOSED'}`)}
              </SensitiveText>
            </View>
          </Pressable>
        )
      })}
    </Section>
  )
}

/**
 * At its full width of 303 the picture is 144 high, just the least height of an open card. The
 * wide padding at the foot of that card keeps the title above the lower part of the picture.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 16},
  hovered: {opacity: 0.9},
  pressed: {opacity: 0.7},
  card: {
    flexShrink: 1,
    width: 303,
    marginVertical: 8,
    padding: 16,
    borderRadius: 16,
    overflow: 'hidden',
  },
  open: {minHeight: 144, paddingBottom: 60},
  closed: {borderWidth: 1, borderColor: DoneGreen},
  /** Narrow phones have it smaller, not cut. */
  picture: {position: 'absolute', bottom: 0, left: 0, width: '100%', aspectRatio: 303 / 144},
  title: {...DialogTitle, color: DravonelBlack},
  openTitle: {color: DravonelWhite},
})

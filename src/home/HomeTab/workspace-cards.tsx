/*
 * Two sections of article cards, which share one card, one set of placeholders and one way to open
 * an article. They differ in the list they select, the type they send along and the style sheet
 * they pass down: testimonial for large cards in a row, discover for small ones in a column. The
 * sheets stand at the end of the module, which works because they are read only when something is
 * drawn.
 */
import {useNavigation} from '@react-navigation/native'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, Grey} from '@/core/theme/colors'
import {REPRESENTATIVES_TIPS_ARTICLE_DETAIL} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectAboutWorkspaceCards, selectMyWorkspaceCards} from '@/state/home-tab'
import type {WorkspaceCard} from '@/state/records/content'
import {CardPicture} from './CardPicture'
import {Section, SectionMargin, type SectionProps} from './Section'

/**
 * The type travels with the card's id to the article screen, so each section must name the list
 * its cards come from.
 */
const useOpenCard = (type: 'my-workspace' | 'about-workspace') => {
  const navigation = useNavigation<Navigation>()
  return ({id}: WorkspaceCard) =>
    navigation.navigate(REPRESENTATIVES_TIPS_ARTICLE_DETAIL, {type, id})
}

/**
 * Both sheets need the names card, picture, caption and bar, as Card and Shadows read them from
 * whichever sheet they get.
 */
type CardStyles = typeof testimonial | typeof discover

interface CardProps {
  card: WorkspaceCard
  styles: CardStyles
  onPress: (card: WorkspaceCard) => void
}

/**
 * The grey box has its size from the sheet, so a card without an Icon keeps its shape. The
 * picture's width, 136 or 96, is also handed on as the size of the asset and must therefore stay a
 * plain number.
 */
const Card = ({card, styles, onPress}: CardProps) => (
  <Pressable
    role="link"
    onPress={() => onPress(card)}
    style={({hovered, pressed}) => [
      styles.card,
      hovered && common.hovered,
      pressed && common.pressed,
    ]}
  >
    <View style={[common.picture, styles.picture]}>
      {card.Icon && <CardPicture asset={card.Icon} size={styles.picture.width} />}
    </View>
    <SensitiveText style={[common.caption, styles.caption]}>{card.Title}</SensitiveText>
  </Pressable>
)

/** Keeps the cards' places until they are loaded. */
const Shadows = ({styles}: {styles: CardStyles}) =>
  [1, 2, 3].map(place => (
    <View key={place} aria-hidden style={styles.card}>
      <View style={[common.picture, styles.picture]} />
      <View style={[common.picture, styles.bar]} />
    </View>
  ))

/** A row of large cards that moves sideways. */
export function MyWorkspaceSection(props: SectionProps) {
  // The placeholders go by the length of this list alone and leave as soon as it has one card.
  const cards = useSelector(selectMyWorkspaceCards)
  const onPress = useOpenCard('my-workspace')
  return (
    <Section {...props}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={common.row}
        contentContainerStyle={common.cards}
      >
        {cards.length === 0 && <Shadows styles={testimonial} />}
        {cards.map(card => (
          <Card key={card.id} card={card} styles={testimonial} onPress={onPress} />
        ))}
      </ScrollView>
    </Section>
  )
}

/** Smaller cards beneath each other, with their titles beside them. */
export function AboutWorkspaceSection(props: SectionProps) {
  const cards = useSelector(selectAboutWorkspaceCards)
  // Must match the selector above, or a card would be opened under the other list's type.
  const onPress = useOpenCard('about-workspace')
  return (
    <Section {...props}>
      {cards.length === 0 && <Shadows styles={discover} />}
      {cards.map(card => (
        <Card key={card.id} card={card} styles={discover} onPress={onPress} />
      ))}
    </Section>
  )
}

/**
 * The row is widened by the page's margin on both sides and its content padded again on the left,
 * so the first card lines up with the title while cards slide to the very edge. The 4 above and
 * below cancel out in the same way and cost no height.
 */
const common = StyleSheet.create({
  /** To the edges of the page, with room for the ring around a card. */
  row: {marginHorizontal: -SectionMargin, marginVertical: -4},
  cards: {paddingLeft: SectionMargin, paddingVertical: 4},
  hovered: {opacity: 0.9},
  pressed: {opacity: 0.7},
  picture: {borderRadius: 16, overflow: 'hidden', backgroundColor: Grey},
  caption: {fontFamily: 'opensans-semibold', color: DravonelBlack},
})

/**
 * A card takes 136 + 16 = 152 of the row, and its placeholder just as much, so the row does not
 * shift when the cards arrive.
 */
const testimonial = StyleSheet.create({
  card: {width: 136, marginRight: 16},
  picture: {width: 136, height: 136},
  caption: {marginTop: 8, fontSize: 15, lineHeight: 21},
  bar: {width: 136, height: 18, marginTop: 8, borderRadius: 8},
})

/**
 * The bar is as high as one line of the caption, 25, and stops at 240 on wide screens, where a
 * caption would go on.
 */
const discover = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 16},
  picture: {width: 96, height: 96},
  caption: {flex: 1, fontSize: 17, lineHeight: 25},
  bar: {flex: 1, maxWidth: 240, height: 25, borderRadius: 8},
})

/*
 * Lays out the kit's pages as a scrolling board of titled cards. `Board` wraps the cards into
 * rows, and how many share a row follows from the width alone.
 */
import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, Text, View} from 'react-native'
import {SmallLabel} from '@/core/theme/text'

/** A page of cards, two beside each other where there is room. */
export const Board = ({children}: {children: ReactNode}) => (
  <ScrollView style={styles.ground} contentContainerStyle={styles.board}>
    {children}
  </ScrollView>
)

export const Card = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={styles.card}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
)

/**
 * Two cards need 350 + 20 + 350 and 20 of padding on each side, 760 in all; below that the second
 * wraps. `maxWidth` keeps a card inside a board narrower than 350.
 */
const styles = StyleSheet.create({
  ground: {flex: 1, backgroundColor: '#dfe3ea'},
  board: {flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: 20, alignItems: 'flex-start'},
  card: {
    flexGrow: 1,
    flexBasis: 350,
    minWidth: 0,
    maxWidth: '100%',
    gap: 14,
    padding: 20,
    borderRadius: 16,
    backgroundColor: '#fff',
  },
  title: {...SmallLabel, color: '#454b66'},
})

/*
 * Draws a round badge whose icon and background are looked up in one table by its sign. The sign's
 * type comes from the table's keys, so a new entry can be used at once and an unknown sign doesn't
 * compile. Screen readers skip the badge, so what it means must also stand in a text.
 */
import Check from 'lucide-react-native/icons/check'
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import {StyleSheet, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {BlueGrey, DravonelWhite, Green} from '@/core/theme/colors'

const signs = {
  /** The clinic asks. */
  form: {icon: ClipboardList, backgroundColor: BlueGrey},
  /** The form is done. */
  end: {icon: Check, backgroundColor: Green},
  /** The patient has answered. */
  answer: {icon: MessageCircle, backgroundColor: Green},
}

/** Stands beside a bubble at the left. */
export function FormBadge({sign}: {sign: keyof typeof signs}) {
  const {icon, backgroundColor} = signs[sign]
  return (
    <View aria-hidden style={[styles.badge, {backgroundColor}]}>
      <Icon of={icon} size={16} color={DravonelWhite} />
    </View>
  )
}

/**
 * A radius of half the side makes the square a circle.
 */
const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    marginTop: 6,
    borderRadius: 14,
  },
})

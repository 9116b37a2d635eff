/*
 * Draws a vertical list of steps from their titles, their bodies and a single index. Comparing
 * each position with that index sorts the steps into done, active and still to come, which decides
 * the circle, the colour of the line and whether the body is rendered. No state is held here: the
 * list moves on when the caller passes another index.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {AmericanSilver, Cerulean, DravonelBlack, GraphiteGrey} from '@/core/theme/colors'
import {StrongText} from '@/core/theme/text'

interface Props {
  /**
   * Titles serve as React keys, so they must differ within a list.
   */
  items: {title: string; body: ReactNode}[]
  /**
   * Counted from zero. With three items, 1 shows a check, an open step and a grey circle; 3 would
   * show them all as done.
   */
  activeIndex: number
}

/** Steps below each other, joined by a line. Only the active one is open. */
export const ExpanderList = ({items, activeIndex}: Props) => (
  <View style={styles.list}>
    {items.map(({title, body}, index) => {
      const isDone = index < activeIndex
      // A body is mounted only while its step is active, so state of its own is lost when the step
      // changes.
      const isActive = index === activeIndex
      return (
        <View key={title} style={styles.item}>
          <View style={styles.track}>
            {isDone ? (
              <View style={[styles.check, styles.done]}>
                <CircleCheck size={26} color={Cerulean} />
              </View>
            ) : (
              <View style={[styles.circle, isActive && styles.activeCircle]} />
            )}
            {index < items.length - 1 && (
              <View
                style={[
                  styles.bar,
                  (isDone || isActive) && {backgroundColor: Cerulean},
                  isDone && styles.done,
                ]}
              />
            )}
          </View>
          <View style={styles.content}>
            <SensitiveText
              role="heading"
              aria-level={2}
              style={[styles.title, isActive && styles.activeTitle]}
            >
              {title}
            </SensitiveText>
            <View style={isActive ? styles.body : styles.noBody}>{isActive && body}</View>
          </View>
        </View>
      )
    })}
  </View>
)

/**
 * The check's icon is 26 wide. Its margin of -1 on both sides brings that to 24, the width of the
 * track and of the circles.
 */
const styles = StyleSheet.create({
  list: {marginTop: 24, marginHorizontal: 20},
  item: {flexDirection: 'row', gap: 16},
  track: {width: 24, alignItems: 'center', paddingTop: 5, gap: 5},
  circle: {width: 24, height: 24, borderRadius: 12, borderWidth: 2, borderColor: AmericanSilver},
  activeCircle: {borderColor: Cerulean},
  bar: {flex: 1, width: 4, borderRadius: 2, backgroundColor: AmericanSilver},
  /** The drawing leaves a margin around its circle. */
  check: {margin: -1},
  done: {opacity: 0.4},
  content: {flex: 1, minWidth: 0, paddingTop: 5},
  title: {...StrongText, color: GraphiteGrey},
  activeTitle: {color: DravonelBlack},
  body: {gap: 12, marginTop: 16, marginBottom: 40},
  noBody: {height: 24},
})

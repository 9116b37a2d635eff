/*
 * Draws the lines of a template as rows with an optional emoji in front. Both exported rows wrap
 * their text in the same private row, which sets the layout and places the sign. The named one
 * sends its value through the formatter with the field's name as the kind, so a field named
 * Duration with the value 3725 reads 01:02:05.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import type {TemplateField} from '@/api-clients/templates'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {formatFieldValue} from './template-content'

interface RowProps {
  /** An emoji that tells at a glance what the row is about. */
  sign?: string
  children: ReactNode
}

/**
 * The sign is hidden from screen readers, so they go straight to the text. Without a sign the
 * children start at the left edge of the row.
 */
const Row = ({sign, children}: RowProps) => (
  <View style={styles.row}>
    {sign && (
      <SensitiveText aria-hidden style={styles.sign}>
        {sign}
      </SensitiveText>
    )}
    {children}
  </View>
)

/** When or where: what patients look for first. */
export const StrongRow = ({sign, children}: RowProps) => (
  <Row sign={sign}>
    <SensitiveText style={styles.strong}>{children}</SensitiveText>
  </Row>
)

/** A field's name and its value. */
export const NamedRow = ({field: {name, value}, sign}: {field: TemplateField; sign?: string}) => (
  <Row sign={sign}>
    <SensitiveText style={styles.text}>
      <SensitiveText style={styles.name}>{name}: </SensitiveText>
      {formatFieldValue(name, value)}
    </SensitiveText>
  </Row>
)

/**
 * Shared by the plain and the strong style. Shrinking lets a long text wrap within the row instead
 * of running out of it beside the sign.
 */
const text = {...BodyText, flexShrink: 1, color: DravonelBlack}

/**
 * The fixed width of the sign makes the texts of rows with signs begin at the same place, however
 * wide each emoji is.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 8, marginTop: 8},
  sign: {width: 22, fontSize: 17, lineHeight: 24},
  text,
  strong: {...text, fontFamily: 'opensans-semibold'},
  name: {color: GraphiteGrey},
})

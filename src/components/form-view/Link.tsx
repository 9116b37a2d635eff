import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Touchable} from '@/components/controls/Touchable'
import {Spinner} from '@/components/loading/Spinner'
import {SensitiveText} from '@/components/SensitiveText'
import {Cerulean, MiddleGrey} from '@/core/theme/colors'
import {ButtonText} from '@/core/theme/text'

interface LinkProps {
  children: ReactNode
  onPress: () => void
  loading?: boolean
}

export const Link = ({children, onPress, loading = false}: LinkProps) => (
  <Touchable aria-busy={loading} hitSlop={0} onPress={onPress} style={styles.row}>
    <SensitiveText style={styles.text}>{children}</SensitiveText>
    {loading && <Spinner size="small" color={MiddleGrey} />}
  </Touchable>
)

export const BottomLabel = ({title, onPress}: {title: string; onPress: () => void}) => (
  <Link onPress={onPress}>{title}</Link>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 12,
    maxWidth: '100%',
    paddingHorizontal: 20,
    borderRadius: 10,
  },
  text: {flexShrink: 1, ...ButtonText, color: Cerulean, textAlign: 'center'},
})

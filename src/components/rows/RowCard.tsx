import {View} from 'react-native'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {isWeb} from '@/core/device/platform'
import {DravonelBlack, DravonelWhite, RedStrong} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {CardShadow} from '@/core/theme/shadows'
import {NoteText, RowTitle} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {calculateProgress, type Time} from './calculate-progress'
import {ProgressBar} from './ProgressBar'

interface Props {
  title: string
  description?: string
  /** Of the description. */
  maxLines?: number
  disabled?: boolean
  isLast?: boolean
  onEdit?: () => void
  onEditButtonName?: string
  onDelete?: () => void
  onDeleteButtonName?: string
  startTime?: Time
  endTime?: Time
}

/** One thing of a short list, with the one action that it allows. */
export function RowCard({
  title,
  description,
  maxLines,
  disabled = false,
  isLast = false,
  onEdit,
  onEditButtonName,
  onDelete,
  onDeleteButtonName,
  startTime,
  endTime,
}: Props) {
  const styles = useStyles()
  const progress = startTime && endTime ? calculateProgress(startTime, endTime) : Number.NaN
  const action = onEdit
    ? {name: onEditButtonName, onPress: onEdit, style: styles.edit, isOff: false}
    : onDelete && {
        name: onDeleteButtonName,
        onPress: onDelete,
        style: styles.delete,
        isOff: disabled,
      }

  return (
    <View style={[styles.card, isLast && styles.last]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <SensitiveText style={[styles.title, disabled && styles.dimmed]}>{title}</SensitiveText>
          {description && (
            <SensitiveText style={styles.description} numberOfLines={maxLines}>
              {description}
            </SensitiveText>
          )}
        </View>
        {action && (
          <Touchable
            aria-label={`${action.name}: ${title}`}
            disabled={action.isOff}
            onPress={action.onPress}
            style={[styles.action, action.isOff && styles.dimmed]}
          >
            <SensitiveText style={[styles.actionName, action.style]}>{action.name}</SensitiveText>
          </Touchable>
        )}
      </View>
      {!Number.isNaN(progress) && (
        <View style={disabled && styles.dimmed}>
          <ProgressBar value={progress} label={title} />
        </View>
      )}
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  // The workspace's colour only edges the card: no action could be read on it.
  card: {
    gap: 12,
    marginBottom: isWeb ? 24 : 12,
    padding: 16,
    borderRadius: 16,
    borderTopLeftRadius: 0,
    borderWidth: 1,
    borderColor: theme.SecondaryColor,
    backgroundColor: DravonelWhite,
    boxShadow: CardShadow,
  },
  last: {marginBottom: 0},
  row: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  texts: {flex: 1, minWidth: 0, gap: 4},
  title: {...RowTitle, color: DravonelBlack},
  description: {...NoteText, color: DravonelBlack},
  action: {
    maxWidth: '50%',
    minHeight: 44,
    marginVertical: -11,
    marginRight: -9,
    paddingHorizontal: 8,
    justifyContent: 'center',
  },
  actionName: {...RowTitle, textAlign: 'right'},
  edit: {color: readableOnWhite(theme.PrimaryColor)},
  delete: {color: RedStrong},
  dimmed: {opacity: 0.4},
}))

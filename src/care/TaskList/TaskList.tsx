/*
 * Shows the professional's tasks in one scrolling list, the open ones first and the completed ones
 * under a heading. The hook supplies the tasks, the ids whose tick is on its way and the handlers;
 * getSections sorts them into the two sections. Rows pass presses back through a check for rows
 * that have just moved. The button for a new task, the offer to try again and the hint for an
 * empty list scroll along as the list's header.
 */
import {SectionList, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {
  EducationalText,
  EducationalTextDirection,
  EducationalTextTheme,
} from '@/components/EducationalText'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {useJustMoved} from '@/components/useJustMoved'
import {SYSTEM_MESSAGE_TASKS_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {DravonelBlack, LightGrey} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {getSections} from './get-sections'
import {TaskItem} from './TaskItem'
import {useTaskList} from './useTaskList'

/** What the signed-in professional has to do, for nobody else to see. */
export function TaskList(props: ScreenProps) {
  const translate = useTranslate()
  const styles = useStyles()
  const {status, reload, completedTasks, uncompletedTasks, tasksInFlight, ...on} =
    useTaskList(props)
  // Stays empty until the status is 'ok', which leaves room for the list's empty component, a
  // spinner while loading.
  const sections = status === 'ok' ? getSections(completedTasks, uncompletedTasks, translate) : []
  // Receives the titles and ids from top to bottom, as one flat list. Open tasks a and b with
  // nothing completed give '', a, b, the completed title and ''. The last entry stands for the
  // missing rows of the empty section.
  const {hasJustMoved} = useJustMoved(
    // Words stand where there are no tasks.
    sections.flatMap(({title, data}) => [
      title,
      ...(data.length ? data.map(({uuid}) => uuid) : ['']),
    ]),
  )

  // A press on a row that has just moved does nothing, since hasJustMoved is asked first and ends
  // the expression when true. This keeps a tap from landing on a task that slid under the finger.
  // The row gets its task from findNewest, so presses carry that one and not the item of the
  // section. A section without a title or without tasks draws no heading, so the open tasks have
  // none.
  return (
    <View style={styles.screen}>
      <Header
        title={translate('AGENDA_TASK_LIST_TITLE')}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(props.navigation)}
      />
      <Banners items={[errorBanner(SYSTEM_MESSAGE_TASKS_GENERIC_ERROR)]} />
      <SectionList
        sections={sections}
        keyExtractor={({uuid}) => uuid}
        stickySectionHeadersEnabled={false}
        extraData={tasksInFlight}
        renderItem={({item}) => (
          <TaskItem
            task={on.findNewest(item)}
            isInFlight={tasksInFlight.includes(item.uuid)}
            onPress={task => hasJustMoved(task.uuid) || on.onItemPress(task)}
            onToggle={task => hasJustMoved(task.uuid) || on.onItemToggle(task)}
          />
        )}
        renderSectionHeader={({section: {title, data}}) =>
          title && data.length > 0 ? (
            <SensitiveText role="heading" aria-level={2} style={styles.title}>
              {title}
            </SensitiveText>
          ) : null
        }
        contentContainerStyle={styles.column}
        ListHeaderComponent={
          <>
            <View style={styles.button}>
              <Button
                text={translate('AGENDA_TASK_LIST_NEW_TASK_BUTTON')}
                buttonStyle="primary-color"
                size="medium"
                wideButton
                onPress={on.onNewTask}
              />
            </View>
            {status === 'error' && <TryAgain load={reload} />}
            {status === 'ok' && uncompletedTasks.length === 0 && (
              <EducationalText
                text={translate('AGENDA_TASK_LIST_PLACEHOLDER')}
                theme={EducationalTextTheme.LightBackground}
                direction={EducationalTextDirection.UpArrow}
              />
            )}
          </>
        }
        ListEmptyComponent={
          status === 'loading' || status === 'uninitialized' ? <LoadingSpinner /> : null
        }
      />
    </View>
  )
}

/**
 * The button's frame counts its padding in its width: 350 plus two margins leaves at most 350 for
 * the button itself.
 */
const useStyles = themedStyles(() => ({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: {...PageColumn, paddingBottom: 32},
  button: {alignSelf: 'center', width: '100%', maxWidth: 350 + 2 * SideMargin, padding: SideMargin},
  title: {
    marginTop: 24,
    marginBottom: 4,
    marginHorizontal: SideMargin,
    ...StrongText,
    color: DravonelBlack,
  },
}))

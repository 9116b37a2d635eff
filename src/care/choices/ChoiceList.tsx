/*
 * Shows the choices of a sheet as rows, a spinner while they load, or an explanation with a button
 * where there are none. A failed load and an empty one share that last view but differ in texts
 * and in what the button does: one asks again, the other opens a support page.
 */
import type {ComponentProps} from 'react'
import {FlatList, StyleSheet} from 'react-native'

import {LoadingSpinner} from '@/components/loading'
import {LoadingErrorView} from '@/components/loading/LoadingErrorView'
import {RowLink} from '@/components/rows/RowLink'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {isIOS, isMobileOrTabletWeb, isWeb} from '@/core/device/platform'
import {useTranslate} from '@/core/translate'
import type {Choices} from './useChoices'

interface Props<Item> {
  choices: Choices<Item>
  /** What the names of the sheet's texts begin with. */
  texts: 'SHARE_FORM' | 'SHARE_TEMPLATE' | 'START_CARE_PLAN'
  /**
   * Called for the key and again for the title of a row, so it should be cheap, and its ids must
   * differ within the list.
   */
  toRow: (item: Item) => {id: string; title: string}
  rowIcon: ComponentProps<typeof RowLink>['rightIcon']
  onChoose: (item: Item) => void
  onTryAgain: () => void
}

/** What a sheet offers. Where there is nothing, the clinic can ask for it. */
export function ChoiceList<Item>({
  choices,
  texts,
  toRow,
  rowIcon,
  onChoose,
  onTryAgain,
}: Props<Item>) {
  const translate = useTranslate()
  if (choices.status === 'loading') return <LoadingSpinner />

  // A failed load counts as an empty list here, so that both end in the branch below.
  const items = choices.status === 'loaded' ? choices.items : []
  if (items.length === 0) {
    const hasFailed = choices.status === 'failed'
    // With SHARE_FORM, a failure reads SHARE_FORM_LOAD_ERROR_MESSAGE and an empty list
    // SHARE_FORM_LOAD_ERROR_MESSAGE_NOT_ADDED. The title has one text for both.
    const reason = hasFailed ? '' : '_NOT_ADDED'
    const askSupport = () =>
      openInBrowser(translate(isIOS ? 'SUPPORT_IOS_LINK' : 'SUPPORT_ANDROID_LINK')).catch(
        ignoreError,
      )
    return (
      <LoadingErrorView
        title={translate(`${texts}_LOAD_ERROR_TITLE`)}
        message={translate(`${texts}_LOAD_ERROR_MESSAGE${reason}`)}
        buttonTitle={translate(`${texts}_LOAD_ERROR_BUTTON${reason}`)}
        handleRetry={hasFailed ? onTryAgain : askSupport}
      />
    )
  }
  return (
    <FlatList
      data={items}
      keyExtractor={item => toRow(item).id}
      renderItem={({item}) => (
        <RowLink
          labelText={toRow(item).title}
          rightIcon={rowIcon}
          onPressRow={() => onChoose(item)}
        />
      )}
      showsVerticalScrollIndicator={isWeb && !isMobileOrTabletWeb}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  )
}

const styles = StyleSheet.create({
  list: {flexGrow: 1},
  content: {alignSelf: 'center', width: '100%', maxWidth: 520, paddingBottom: 40},
})

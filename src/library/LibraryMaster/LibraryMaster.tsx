/*
 * Draws the list of posts with its search, counts and add button, and leaves the state and the
 * decisions to useLibraryMaster. What is typed goes to the hook through setQuery and comes back as
 * fewer or reordered rows. The list in turn reports which rows are in view and when its end is
 * near, and the hook answers with more rows. Loading, failure, an empty library and a search
 * without hits each have a look of their own.
 */
import CirclePlus from 'lucide-react-native/icons/circle-plus'
import {FlatList, View} from 'react-native'
import type {ArticleListItem} from '@/api-clients/library'
import {SearchBar} from '@/components/controls/SearchBar'
import {Header} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {Banners} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {useTopOfSearch} from '@/components/useTopOfSearch'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_REMOVE_ARTICLE_SUCCESS} from '@/core/settings/system-message-keys'
import {GraphiteGrey, LightGrey, LightGrey2} from '@/core/theme/colors'
import {PageColumn} from '@/core/theme/sizes'
import {FieldText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {ArticleCounts} from '@/library/ArticleCounts'
import {ListRow} from '@/library/ListRow'
import type {ScreenProps} from '@/navigation/types'
import {useLibraryMaster} from './useLibraryMaster'

/**
 * Defined outside the screen so that it stays the same component. Made anew at each drawing, it
 * would be mounted again between all the rows.
 */
const Separator = () => {
  const styles = useStyles()
  return <View style={styles.separator} />
}

/** The workspace's posts. Professionals also write them from here. */
export function LibraryMaster({navigation}: ScreenProps) {
  const translate = useTranslate()
  const styles = useStyles()
  const {
    title,
    isRepresentative,
    isLoading,
    hasFailed,
    query,
    setQuery,
    rows,
    counts,
    hasMore,
    reload,
    showMore,
    onViewableItemsChanged,
    openArticleDetail,
    addArticle,
  } = useLibraryMaster(navigation)

  // The ref has to reach the FlatList below, as the hook moves that list when the query changes.
  const list = useTopOfSearch<FlatList<ArticleListItem>>(query)

  // Shown in place of rows. The hook reports a failure only when it has no posts at all, so
  // TryAgain never replaces posts that are there. Otherwise the total before the search decides:
  // with 12 posts and no hit the search found nothing, with 0 there is nothing to find.
  const empty = hasFailed ? (
    <TryAgain load={reload} />
  ) : (
    <SensitiveText style={styles.empty}>
      {translate(
        counts.totalCount
          ? 'MESSAGE_BUBBLE_ARTICLE_PREVIEW_ARTICLE_MISSING'
          : 'ARTICLES_TEXT_NO_ARTICLES_ADDED_SUBHEADER',
      )}
    </SensitiveText>
  )

  // The spinner replaces the list but not the header, and the query lives in the hook, so a search
  // outlasts the loading.
  return (
    <View style={styles.screen}>
      <Header
        title={title}
        showOrgSwitcher
        rightIcon={isRepresentative ? CirclePlus : undefined}
        rightLabel={translate('GENERIC_ADD')}
        rightOnPress={addArticle}
        searchComponent={
          <SearchBar
            placeholder={translate('ARTICLES_TEXT_INPUT_PLACEHOLDER_SEARCH')}
            query={query}
            setQuery={setQuery}
          />
        }
      />
      <Banners
        items={[
          {
            messageKey: SYSTEM_MESSAGE_REMOVE_ARTICLE_SUCCESS,
            text: 'SYSTEM_MESSAGE_REMOVE_ARTICLE_SUCCESS',
          },
        ]}
      />
      {isLoading ? (
        <View style={styles.column}>
          <LoadingSpinner />
        </View>
      ) : (
        <FlatList
          ref={list}
          data={rows}
          keyExtractor={({id}) => id}
          renderItem={({item}) => (
            <ListRow
              article={item}
              showsVisibility={isRepresentative}
              onPressRow={openArticleDetail}
            />
          )}
          ItemSeparatorComponent={Separator}
          ListHeaderComponent={hasFailed ? null : <ArticleCounts {...counts} />}
          ListEmptyComponent={empty}
          ListFooterComponent={hasMore ? <LoadingSpinner /> : null}
          onViewableItemsChanged={onViewableItemsChanged}
          viewabilityConfig={viewability}
          onEndReached={showMore}
          keyboardShouldPersistTaps="handled"
          // In the browser the jump to the best hits counts as a drag, too.
          keyboardDismissMode={isWeb ? 'none' : 'on-drag'}
          showsVerticalScrollIndicator={isWeb && !isMobileWeb}
          style={styles.list}
          contentContainerStyle={styles.column}
        />
      )}
    </View>
  )
}

/**
 * A row counts as seen once 60 percent of it has been in view for 700 ms: about 68 points of a row
 * 114 high. Rows that rush past in a quick scroll are therefore not loaded ahead. FlatList doesn't
 * accept another config while it is mounted, so this one object is kept outside the component.
 */
const viewability = {itemVisiblePercentThreshold: 60, minimumViewTime: 700}

const useStyles = themedStyles(() => ({
  screen: {flex: 1, backgroundColor: LightGrey},
  list: {flex: 1},
  column: PageColumn,
  separator: {height: 1, backgroundColor: LightGrey2},
  empty: {marginTop: 150, textAlign: 'center', ...FieldText, color: GraphiteGrey},
}))

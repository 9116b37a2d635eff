/*
 * Shows the posts in a sheet where one can be searched for, chosen and sent as a link. A press on
 * a row stores its id, the share button sends the link made from that id, and then the sheet
 * closes. The posts come from the store, and the sheet doesn't fetch them when it opens;
 * NoArticles offers a retry if they failed to load. Search and ranking are those of the library,
 * with internal posts included.
 */
import {useState} from 'react'
import {FlatList, StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import type {ArticleListItem} from '@/api-clients/library'
import {reFetchArticles} from '@/backend/library/articles'
import type {SheetProps} from '@/components/composer/sheet-props'
import {SearchBar} from '@/components/controls/SearchBar'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {Modal, ModalHeader} from '@/components/Modal'
import {SensitiveText} from '@/components/SensitiveText'
import {useTopOfSearch} from '@/components/useTopOfSearch'
import {ignoreError} from '@/core/async/do-nothing'
import {isWeb} from '@/core/device/platform'
import {linkFromArticleId} from '@/core/text/article-links'
import {GraphiteGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn, ModalListBottomMargin} from '@/core/theme/sizes'
import {FieldText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {selectArticles, selectArticlesError, selectArticlesLoading} from '@/state/articles'
import type {Dispatch} from '@/state/store/store-access'
import {ArticleCounts} from './ArticleCounts'
import {searchArticles, visibleArticles} from './article-search'
import {ListRow} from './ListRow'

/**
 * Kept outside the component, so that the list gets the same one at each drawing.
 */
const Separator = () => <View style={styles.separator} />

/** Tells whether there are none, or none yet. */
function NoArticles() {
  const translate = useTranslate()
  const dispatch = useDispatch<Dispatch>()
  const isLoading = useSelector(selectArticlesLoading)
  const hasFailed = useSelector(selectArticlesError)

  // The result isn't needed here: the selectors above tell of success or failure through the
  // store, so a rejection can be dropped.
  const load = async () => {
    await reFetchArticles(dispatch).catch(ignoreError)
  }

  // Loading is asked first, so that a retry shows the spinner even while the store still holds the
  // last error.
  if (isLoading) return <LoadingSpinner />
  if (hasFailed) return <TryAgain load={load} />
  // Both counts are 0 because this is drawn only when the store has no posts.
  return (
    <>
      <ArticleCounts totalCount={0} filteredCount={0} />
      <SensitiveText style={styles.empty}>
        {translate('ARTICLES_TEXT_NO_ARTICLES_ADDED_SUBHEADER')}
      </SensitiveText>
    </>
  )
}

/** Lets a professional choose a post for a patient. */
export function ShareArticle({onClose, send}: SheetProps) {
  const translate = useTranslate()
  const articles = useSelector(selectArticles)
  const [query, setQuery] = useState('')
  const list = useTopOfSearch<FlatList<ArticleListItem>>(query)
  const [selectedId, setSelectedId] = useState('')
  // `true` stands for a professional, so internal posts are found as well. Unlike the library,
  // this list gets all hits at once and leaves it to FlatList to draw them bit by bit.
  const found = searchArticles(articles, query, true)
  // Counted before the search: with 12 posts and 3 hits the header gets 12 and 3.
  const totalCount = visibleArticles(articles, true).length
  // Nobody may send what a search has hidden from them.
  const isInSight = found.some(({id}) => id === selectedId)

  // Relies on the share button being disabled while the chosen post is out of sight, and doesn't
  // check again. The choice itself outlasts a search: choose a post, type words that hide it, and
  // the button goes dead; clear them and it works again.
  const share = () => {
    send(linkFromArticleId(selectedId))
    onClose()
  }

  // extraData makes FlatList look at its rows again when only the choice changes, since `data` may
  // then be the same. setSelectedId never changes, as the memoized ListRow demands. Without rows
  // there are two cases: an empty store leads to NoArticles, a search without hits to a message.
  return (
    <Modal
      onClose={onClose}
      closeOnSwipe
      keepsHeight
      label={translate('MESSAGES_SHARE_ARTICLE_TITLE')}
    >
      <ModalHeader
        title={translate('MESSAGES_SHARE_ARTICLE_TITLE')}
        leftOnPress={onClose}
        rightTitle={translate('SHARE_ARTICLES_SHARE_BUTTON')}
        rightDisabled={!isInSight}
        rightOnPress={share}
        showBottomBorder
        searchComponent={
          <SearchBar
            placeholder={translate('ARTICLES_TEXT_INPUT_PLACEHOLDER_SEARCH')}
            query={query}
            setQuery={setQuery}
          />
        }
      />
      <FlatList
        ref={list}
        data={found}
        extraData={selectedId}
        keyExtractor={({id}) => id}
        renderItem={({item}) => (
          <ListRow
            article={item}
            showsVisibility
            selected={item.id === selectedId}
            onPressRow={setSelectedId}
          />
        )}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={
          articles.length > 0 ? (
            <ArticleCounts totalCount={totalCount} filteredCount={found.length} />
          ) : null
        }
        ListEmptyComponent={
          articles.length === 0 ? (
            <NoArticles />
          ) : (
            <SensitiveText style={styles.empty}>
              {translate('MESSAGE_BUBBLE_ARTICLE_PREVIEW_ARTICLE_MISSING')}
            </SensitiveText>
          )
        }
        // In the browser the jump to the best hits counts as a drag, too.
        keyboardDismissMode={isWeb ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </Modal>
  )
}

const styles = StyleSheet.create({
  list: {...ContentColumn, paddingBottom: ModalListBottomMargin},
  separator: {height: 1, backgroundColor: LightGrey2},
  empty: {marginTop: 60, textAlign: 'center', ...FieldText, color: GraphiteGrey},
})

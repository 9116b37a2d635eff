/*
 * Loads one article by the type and id in the route and shows it as a page. readArticle picks the
 * source and brings cards into the shape of an article; `load` turns the outcome into a Reading,
 * from which the screen draws a spinner, a retry or the article. A failed request and an article
 * that doesn't exist end alike, as missing. It loads again when the type, the id or the workspace
 * changes.
 */
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {useSelector} from 'react-redux'

import {getAboutWorkspaceCard, getHomeArticle, getMyWorkspaceCard} from '@/backend/home/content'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {DravonelWhite} from '@/core/theme/colors'
import {themedStyles} from '@/core/theme/themed-styles'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_TIPS_ARTICLE_DETAIL} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganization} from '@/state/organization'
import type {HomeArticle} from '@/state/records/content'
import {ArticlePage} from './ArticlePage'

/**
 * The keys are values of the route's `type`. Any type without an entry is read as an article of
 * its own.
 */
const cardReaders: Record<string, typeof getMyWorkspaceCard> = {
  'my-workspace': getMyWorkspaceCard,
  'about-workspace': getAboutWorkspaceCard,
}

/** A card of the Home tab as an article, or an article of its own. */
const readArticle = async (type: string, id: string): Promise<HomeArticle | undefined> => {
  // Undefined for an unlisted type, although the Record type doesn't say so; hence the check.
  const readCard = cardReaders[type]
  if (!readCard) return getHomeArticle(id)
  const card = await readCard(id)
  // Without a card the result is empty, too, which `load` takes for missing.
  return card && {title: card.Title, body: card.Content}
}

/**
 * The article exists only along with 'read', so the status has to be checked before it is used.
 */
type Reading = {status: 'loading' | 'missing'} | {status: 'read'; article: HomeArticle}

/** What the makers of the app advise. */
export function TipsArticleDetail({
  navigation,
  route,
}: ScreenProps<typeof REPRESENTATIVES_TIPS_ARTICLE_DETAIL>) {
  const styles = useStyles()
  const {type = '', id = ''} = route.params ?? {}
  const {id: organizationId} = useSelector(selectOrganization)
  const [reading, setReading] = useState<Reading>({status: 'loading'})

  // The retry button passes no check, so its answer is kept. The status stays as it is until the
  // answer comes.
  const load = async (isWanted = () => true) => {
    // A link may hold an id that can't be asked for.
    const article = await readArticle(type, `${id}`).catch(() => undefined)
    if (isWanted()) setReading(article ? {status: 'read', article} : {status: 'missing'})
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each workspace has articles of its own
  useEffect(() => {
    // Belongs to this run of the effect. If the workspace changes while a request is under way,
    // the cleanup sets it to false, and the late answer can't overwrite that of the new workspace.
    let isOpen = true
    load(() => isOpen)
    return () => {
      isOpen = false
    }
  }, [type, id, organizationId])

  return (
    <View style={styles.screen}>
      <Header
        title={reading.status === 'read' ? reading.article.title : undefined}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
      />
      {reading.status === 'loading' && <LoadingSpinner />}
      {reading.status === 'missing' && <TryAgain load={() => load()} />}
      {reading.status === 'read' && <ArticlePage article={reading.article} />}
    </View>
  )
}

const useStyles = themedStyles(() => ({screen: {flex: 1, backgroundColor: DravonelWhite}}))

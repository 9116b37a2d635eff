import {useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {useSelector} from 'react-redux'

import {getAboutWorkspaceCard, getHomeArticle, getMyWorkspaceCard} from '@/backend/home/content'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {DravonelWhite} from '@/core/theme/colors'
import {themedStyles} from '@/core/theme/themed-styles'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganization} from '@/state/organization'
import type {HomeArticle} from '@/state/records/content'
import {ArticlePage} from './ArticlePage'

const cardReaders: Record<string, typeof getMyWorkspaceCard> = {
  'my-workspace': getMyWorkspaceCard,
  'about-workspace': getAboutWorkspaceCard,
}

/** A card of the Home tab as an article, or an article of its own. */
const readArticle = async (type: string, id: string): Promise<HomeArticle | undefined> => {
  const readCard = cardReaders[type]
  if (!readCard) return getHomeArticle(id)
  const card = await readCard(id)
  return card && {title: card.Title, body: card.Content}
}

/** What the makers of the app advise. */
export function TipsArticleDetail({
  navigation,
  route,
}: ScreenProps<{type?: string; id?: string | number}>) {
  const styles = useStyles()
  const {type = '', id = ''} = route.params ?? {}
  const {id: organizationId} = useSelector(selectOrganization)
  const [article, setArticle] = useState<HomeArticle>()
  const [isLoading, setLoading] = useState(true)
  const newest = useRef(0)

  const load = async () => {
    newest.current += 1
    const own = newest.current
    const read = await readArticle(type, `${id}`)
    if (own !== newest.current) return
    if (read) setArticle(read)
    setLoading(false)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: each workspace has articles of its own
  useEffect(() => {
    load()
  }, [type, id, organizationId])

  return (
    <View style={styles.screen}>
      <Header
        title={article?.title}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
      />
      {article ? (
        <ArticlePage article={article} />
      ) : isLoading ? (
        <LoadingSpinner />
      ) : (
        <TryAgain load={load} />
      )}
    </View>
  )
}

const useStyles = themedStyles(() => ({screen: {flex: 1, backgroundColor: DravonelWhite}}))

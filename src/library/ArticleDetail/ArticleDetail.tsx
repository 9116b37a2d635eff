import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Link from 'lucide-react-native/icons/link'
import {View} from 'react-native'

import {InlineVideo} from '@/components/film/InlineVideo'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal, LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {
  SYSTEM_MESSAGE_ARTICLE_DETAIL_ERROR,
  SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED,
  SYSTEM_MESSAGE_COPY_ERROR,
  SYSTEM_MESSAGE_REMOVE_ARTICLE_ERROR,
} from '@/core/settings/system-message-keys'
import {DravonelWhite, GraphiteGrey, LightGrey} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {ArticlePage} from '@/library/ArticlePage'
import {LongText} from '@/library/long-text/LongText'
import {Visibility} from '@/library/Visibility'
import {leadOf} from '@/library/whole-text'
import {VisibilityStatus} from '@/state/records/article'
import {ArticleSections} from './ArticleSections'
import {type Props, useArticleDetail} from './useArticleDetail'

/** One post, with what professionals can do with it. */
export function ArticleDetail(props: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  const {article, isLoading, hasFailed, load, isRemoving, isRepresentative, ...on} =
    useArticleDetail(props)
  const {title = '', author, mainVideo, abstract, sections = []} = article
  const lead = leadOf(article)

  return (
    <View style={styles.screen}>
      <LoadingModal loading={isRemoving} />
      <Header
        title={title}
        leftIcon={ThemedBackIcon}
        leftOnPress={on.onBack}
        rightIcon={isRepresentative ? Ellipsis : Link}
        rightLabel={translate(
          isRepresentative ? 'TAB_BAR_TITLE_MORE' : 'ARTICLE_DETAIL_ACTION_TITLE_COPY_LINK',
        )}
        rightOnPress={on.onCopyLink}
        actionSheetItems={on.actions}
      />
      <View style={styles.ground}>
        <Banners
          items={[
            {
              messageKey: SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED,
              text: 'SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED',
            },
            {
              messageKey: SYSTEM_MESSAGE_ARTICLE_DETAIL_ERROR,
              text: 'SYSTEM_MESSAGE_ARTICLE_DETAIL_ERROR',
              look: 'error',
              stays: true,
            },
            errorBanner(SYSTEM_MESSAGE_COPY_ERROR),
            errorBanner(SYSTEM_MESSAGE_REMOVE_ARTICLE_ERROR, 'SYSTEM_MESSAGE_REMOVE_ARTICLE_ERROR'),
          ]}
        />
      </View>
      {isLoading && !title ? (
        <LoadingSpinner />
      ) : hasFailed ? (
        <View style={styles.failure}>
          <TryAgain load={load} />
        </View>
      ) : (
        <ArticlePage
          article={article}
          head={
            isRepresentative &&
            title !== '' && (
              <Visibility isInternal={article.visibility === VisibilityStatus.Internal} />
            )
          }
          byline={
            !!author && (
              <SensitiveText selectable style={styles.author}>
                {`${translate('ARTICLE_DETAIL_AUTHOR')}: ${author}`}
              </SensitiveText>
            )
          }
          film={mainVideo && <InlineVideo key={mainVideo} src={mainVideo} articleTitle={title} />}
          lead={
            !!(lead || abstract) && (
              <View style={styles.lead}>
                {!!lead && (
                  <LongText text={lead} title={title} look={{fontFamily: 'opensans-semibold'}} />
                )}
                {!!abstract && (
                  <LongText
                    text={abstract}
                    title={title}
                    look={{textFontSize: 17, lineHeight: 25}}
                  />
                )}
              </View>
            )
          }
          sections={<ArticleSections sections={sections} articleTitle={title} />}
        />
      )}
    </View>
  )
}

const useStyles = themedStyles(() => ({
  screen: {flex: 1, backgroundColor: DravonelWhite},
  ground: {backgroundColor: LightGrey},
  failure: {flex: 1, justifyContent: 'center'},
  author: {...BodyText, color: GraphiteGrey},
  lead: {gap: 12, paddingTop: 16, paddingHorizontal: SideMargin},
}))

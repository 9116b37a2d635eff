/*
 * Lays out the editor for a post, whether it is new, edited or duplicated. State and actions come
 * from `useEditContent`: the fields show the values of `article` and send each edit back through
 * `change`, so this component keeps no copy of its own. The phase decides what stands below the
 * header, and the banners between the two show messages from the store. While the post is being
 * published, a veil with the progress covers the form, but the header stays within reach.
 */
import {ScrollView, View} from 'react-native'

import {AboveKeyboard} from '@/components/AboveKeyboard'
import {BareInput} from '@/components/form-view/BareInput'
import {InlineTagField} from '@/components/form-view/InlineTagField'
import {Header} from '@/components/Header'
import {LoadingSpinner} from '@/components/loading'
import {Spinner} from '@/components/loading/Spinner'
import {TryAgain} from '@/components/loading/TryAgain'
import {tooLargeBanner} from '@/components/media-upload/file-too-large'
import {Banners, changedBanner, errorBanner} from '@/components/overlays/Banners'
import {ProgressBar} from '@/components/rows/ProgressBar'
import {SensitiveText} from '@/components/SensitiveText'
import {noOps} from '@/core/async/do-nothing'
import {isWeb} from '@/core/device/platform'
import {
  EDIT_MODE_DUPLICATE,
  EDIT_MODE_EDIT,
  MAX_ARTICLE_TITLE_LENGTH,
} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_ADD_ARTICLE_ERROR,
  SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR,
} from '@/core/settings/system-message-keys'
import {PlaceholderGrey} from '@/core/theme/colors'
import {type TextKey, useTranslate} from '@/core/translate'
import {VisibilityStatus} from '@/state/records/article'
import {ArticleAttachments} from './ArticleAttachments'
import {useStyles} from './EditContentStyle'
import {MainMedia} from './MainMedia'
import {type Props, useEditContent} from './useEditContent'
import {VisibilitySwitch} from './VisibilitySwitch'

/**
 * First the title of the header, then the text of the button on its right. This pair serves every
 * mode that has no entry in `titles`.
 */
const titlesToAdd: [TextKey, TextKey] = ['ADD_POST_HEADER_TITLE', 'ADD_POST_HEADER_RIGHT_TITLE']
/**
 * The pairs are in the same order as above. Editing and duplicating differ in the title only; both
 * end with the same word on the button.
 */
const titles: Record<string, [TextKey, TextKey]> = {
  [EDIT_MODE_EDIT]: ['ARTICLE_DETAIL_ACTION_TITLE_EDIT', 'GENERIC_DONE'],
  [EDIT_MODE_DUPLICATE]: ['ARTICLE_DETAIL_ACTION_TITLE_DUPLICATE', 'GENERIC_DONE'],
}

/** Here professionals write posts for the clinic's library. */
export function EditContent(props: Props) {
  const translate = useTranslate()
  // `styles.spinner` is read for its colour alone, which is passed to the spinner on the veil.
  const styles = useStyles()
  // The phase picks one of three views: "loading" shows a spinner, "missing" offers another try
  // through `begin`, and "open" shows the form. The text of the publishing button is given only in
  // the last, so the header offers no publishing before there is an article to edit.
  const editor = useEditContent(props)
  // `change` takes just the fields that differ, such as `{title}` or `{tags}`. `isPublishing`
  // works in two places: it makes the whole column inert, and it also turns off editing in the
  // text and tag fields. The visibility switch, the media and the attachments aren't told of it,
  // so they depend on the inert column around them; keep them inside it.
  const {article, change, editMode, isPublishing, hasFailed, canPublish} = editor
  // A new post may lack these fields, and the counter needs a title to measure: with none it shows
  // the full maximum, with "Yoga" four less. A pasted line break becomes one space, so the length
  // stays the same. The defaults stand in for undefined but not for null. Visibility gets its own
  // where it is used, and counts as public until something is chosen.
  const {title = '', body = '', tags = [], attachments = [], visibility} = article
  // In the mode for editing this gives the title for editing and "done" as the action. An unlisted
  // mode finds nothing, and without the fallback taking the pair apart would throw.
  const [screenTitle, action] = titles[editMode] ?? titlesToAdd

  return (
    <AboveKeyboard style={styles.screen}>
      <Header
        title={translate(screenTitle)}
        leftTitle={translate('GENERIC_CANCEL')}
        leftOnPress={editor.onCancel}
        rightTitle={editor.phase === 'open' ? translate(action) : undefined}
        rightDisabled={!canPublish}
        rightOnPress={editor.onPublish}
      />
      <View style={styles.ground}>
        <Banners
          items={[
            changedBanner,
            errorBanner(SYSTEM_MESSAGE_ADD_ARTICLE_ERROR, 'ADD_POST_ERROR_FAILED'),
            {
              messageKey: SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR,
              text: 'VIDEO_PREVIEW_ERROR_MESSAGE',
              look: 'error',
              dissolveAfter: 2_000,
              dismissable: true,
            },
            tooLargeBanner,
          ]}
        />
      </View>
      <View style={styles.below}>
        {editor.phase === 'loading' && <LoadingSpinner />}
        {editor.phase === 'missing' && <TryAgain load={editor.begin} />}
        {editor.phase === 'open' && (
          <ScrollView
            keyboardShouldPersistTaps="handled"
            style={styles.ground}
            contentContainerStyle={styles.page}
          >
            <View inert={isPublishing} style={styles.column}>
              <VisibilitySwitch
                selected={visibility ?? VisibilityStatus.Public}
                onSelect={chosen => change({visibility: chosen})}
              />
              <MainMedia
                article={article}
                hasFailed={hasFailed}
                onAddMedia={editor.onAddMedia}
                onUnplayable={editor.onUnplayableVideo}
              />
              <View style={[styles.line, styles.titleRow]}>
                <BareInput
                  aria-label={translate('ADD_POST_TITLE_TEXT_INPUT_PLACEHOLDER')}
                  placeholder={translate('ADD_POST_TITLE_TEXT_INPUT_PLACEHOLDER')}
                  placeholderTextColor={PlaceholderGrey}
                  value={title}
                  // It takes several lines, but has none of its own.
                  onChangeText={text => change({title: text.replaceAll('\n', ' ')})}
                  multiline
                  scrollEnabled={false}
                  blurOnSubmit
                  // Without it, Enter types a line break in browsers before it leaves the field.
                  onSubmitEditing={noOps}
                  returnKeyType="done"
                  maxLength={MAX_ARTICLE_TITLE_LENGTH}
                  editable={!isPublishing}
                  style={styles.title}
                />
                <SensitiveText style={styles.counter}>
                  {`(${MAX_ARTICLE_TITLE_LENGTH - title.length})`}
                </SensitiveText>
              </View>
              <BareInput
                aria-label={translate('ADD_POST_BODY_TEXT_INPUT_PLACEHOLDER')}
                placeholder={translate('ADD_POST_BODY_TEXT_INPUT_PLACEHOLDER')}
                placeholderTextColor={PlaceholderGrey}
                value={body}
                onChangeText={text => change({body: text})}
                multiline
                scrollEnabled={false}
                editable={!isPublishing}
                style={styles.body}
              />
              <SensitiveText style={styles.label}>
                {translate('GENERIC_TAGS_OPTIONAL')}
              </SensitiveText>
              <InlineTagField
                label={translate('GENERIC_TAGS_OPTIONAL')}
                initialTags={tags}
                onChange={changed => change({tags: changed})}
                editable={!isPublishing}
                style={styles.line}
              />
              <SensitiveText style={styles.label}>
                {translate(
                  isWeb ? 'GENERIC_ATTACHMENT_OPTIONAL' : 'GENERIC_ATTACHMENT_OPTIONAL_MOBILE',
                )}
              </SensitiveText>
              <ArticleAttachments
                attachments={attachments}
                savedIn={editor.articleId}
                onChange={changed => change({attachments: changed})}
                onDeleted={editor.onAttachmentDeleted}
              />
            </View>
          </ScrollView>
        )}
        {/* Not over the header: whoever doesn't want to wait may leave. */}
        {isPublishing && (
          <View style={styles.veil}>
            <Spinner size="large" color={styles.spinner.color} />
            <View style={styles.progress}>
              <ProgressBar value={editor.percentSent} label={translate('LOADING')} />
            </View>
          </View>
        )}
      </View>
    </AboveKeyboard>
  )
}

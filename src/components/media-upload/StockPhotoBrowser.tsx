import {Image, ScrollView, StyleSheet, View} from 'react-native'
import type {StockPhoto} from '@/backend/library/stock-photos'
import {Pressable} from '@/components/controls/Pressable'
import {SearchBar} from '@/components/controls/SearchBar'
import {TryAgain} from '@/components/loading/TryAgain'
import {SensitiveText} from '@/components/SensitiveText'
import {useTopOfSearch} from '@/components/useTopOfSearch'
import {DravonelWhite, GraphiteGrey, Grey} from '@/core/theme/colors'
import {ContentMaxWidth, SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {useStockPhotoBrowser} from './useStockPhotoBrowser'

interface Props {
  onImageSelected: (photo: StockPhoto) => void
}

/** A grid of free photos, and a search among them. */
export function StockPhotoBrowser({onImageSelected}: Props) {
  const translate = useTranslate()
  const {
    images,
    hasFailed,
    hasNone,
    searchQuery,
    handleSearchQueryChange,
    handleSearchQuerySubmit,
  } = useStockPhotoBrowser()

  return (
    <View style={styles.browser}>
      <View style={styles.search}>
        <SearchBar
          placeholder={translate('ARTICLE_CREATE_SEARCH_PHOTOS_PEXELS')}
          query={searchQuery}
          setQuery={handleSearchQueryChange}
          onSubmitEditing={handleSearchQuerySubmit}
          blurOnSubmit
        />
      </View>
      {hasFailed && <TryAgain load={handleSearchQuerySubmit} />}
      {hasNone && (
        <SensitiveText role="status" style={styles.none}>
          {translate('ARTICLE_CREATE_NO_PHOTOS_FOUND')}
        </SensitiveText>
      )}
      <ScrollView
        ref={useTopOfSearch<ScrollView>(images)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.grid}
      >
        {images.map((photo, index) => (
          <Pressable
            key={photo.thumb}
            aria-label={`${translate('ARTICLE_CREATE_ADD_IMAGE')} ${index + 1}`}
            onPress={() => onImageSelected(photo)}
            style={({hovered, pressed}) => [
              styles.tile,
              hovered && styles.hovered,
              pressed && styles.pressed,
            ]}
          >
            <Image source={{uri: photo.thumb}} style={styles.photo} resizeMode="cover" />
          </Pressable>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  browser: {flex: 1, backgroundColor: Grey},
  search: {paddingBottom: 8, backgroundColor: DravonelWhite},
  none: {padding: 40, ...BodyText, textAlign: 'center', color: GraphiteGrey},
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: '5%',
    rowGap: 20,
    width: '100%',
    maxWidth: ContentMaxWidth,
    alignSelf: 'center',
    paddingHorizontal: SideMargin,
    paddingTop: 20,
    paddingBottom: 64,
  },
  tile: {width: '30%', height: 150, borderRadius: 10, overflow: 'hidden'},
  hovered: {opacity: 0.9},
  pressed: {opacity: 0.7},
  photo: {width: '100%', height: '100%'},
})

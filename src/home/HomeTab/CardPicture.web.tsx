/*
 * Draws vector pictures and photos alike through one Image, hidden from screen readers.
 */
import {Image} from 'react-native'

import type {MediaAsset} from '@/state/records/content'

export const CardPicture = ({asset, size}: {asset: MediaAsset; size: number}) => (
  <Image source={{uri: asset.url}} style={{width: size, height: size}} aria-hidden />
)

import {Image} from 'react-native'
import {SvgUri} from 'react-native-svg'

import type {MediaAsset} from '@/state/records/content'

/** Phones draw vector pictures by other means than photos. */
export const CardPicture = ({asset: {url, ext}, size}: {asset: MediaAsset; size: number}) =>
  ext?.toLowerCase() === '.svg' ? (
    <SvgUri uri={url} width={size} height={size} />
  ) : (
    <Image source={{uri: url}} style={{width: size, height: size}} />
  )

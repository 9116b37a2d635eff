/*
 * Makes two badge components that choose their picture by language. A shared builder takes the
 * pictures once and returns a component that looks up its language at each drawing and hands the
 * remaining props to Picture. English is split off from the table, so "en" itself reaches the
 * fallback too. Keys are compared exactly, so a code with a region, such as "da-DK", also ends at
 * English.
 */
import type {ComponentProps} from 'react'

import appStoreDa from '@/_assets/localized/app-store-da.svg'
import appStoreEn from '@/_assets/localized/app-store-en.svg'
import appStoreEs from '@/_assets/localized/app-store-es.svg'
import appStoreFi from '@/_assets/localized/app-store-fi.svg'
import appStoreFr from '@/_assets/localized/app-store-fr.svg'
import appStoreNl from '@/_assets/localized/app-store-nl.svg'
import appStorePt from '@/_assets/localized/app-store-pt.svg'
import appStoreSv from '@/_assets/localized/app-store-sv.svg'
import googlePlayDa from '@/_assets/localized/google-play-da.svg'
import googlePlayEn from '@/_assets/localized/google-play-en.svg'
import googlePlayEs from '@/_assets/localized/google-play-es.svg'
import googlePlayEt from '@/_assets/localized/google-play-et.svg'
import googlePlayFi from '@/_assets/localized/google-play-fi.svg'
import googlePlayFr from '@/_assets/localized/google-play-fr.svg'
import googlePlayIs from '@/_assets/localized/google-play-is.svg'
import googlePlayNl from '@/_assets/localized/google-play-nl.svg'
import googlePlayPt from '@/_assets/localized/google-play-pt.svg'
import googlePlaySv from '@/_assets/localized/google-play-sv.svg'
import {Picture} from './Picture'

/**
 * Taken from Picture itself, so that a badge accepts the same props, apart from the source, which
 * it chooses.
 */
type PictureProps = ComponentProps<typeof Picture>

/** A picture by the language's two letters; English stands in for the others. */
const localized =
  ({en, ...others}: {en: PictureProps['source']} & Record<string, PictureProps['source']>) =>
  ({lang, ...props}: Omit<PictureProps, 'source'> & {lang: string}) => (
    <Picture {...props} source={others[lang] ?? en} />
  )

/**
 * There is no Estonian or Icelandic picture here, so "et" and "is" show the English one, unlike in
 * the other badge.
 */
export const AppStore = localized({
  da: appStoreDa,
  en: appStoreEn,
  es: appStoreEs,
  fi: appStoreFi,
  fr: appStoreFr,
  nl: appStoreNl,
  pt: appStorePt,
  sv: appStoreSv,
})

export const GooglePlay = localized({
  da: googlePlayDa,
  en: googlePlayEn,
  es: googlePlayEs,
  et: googlePlayEt,
  fi: googlePlayFi,
  fr: googlePlayFr,
  is: googlePlayIs,
  nl: googlePlayNl,
  pt: googlePlayPt,
  sv: googlePlaySv,
})

import {useOrganizationLanguageTranslate} from '@/backend/workspace/organization-language'
import {type Translate, useTranslate} from '@/core/translate'

// The texts of an invitation to chat and of one to an appointment differ by the end of their keys.

interface Suffix {
  suffix?: string
}

const enhanceWithSuffixSupport =
  (translate: Translate, suffix?: string): Translate =>
  (key, values) =>
    translate(suffix ? `${key}_${suffix}`.toUpperCase() : key, values)

export const useTranslateSuffix = ({suffix}: Suffix) =>
  enhanceWithSuffixSupport(useTranslate(), suffix)

/** In the workspace's language. Nothing until its texts are there. */
export const useOrganizationTranslateSuffix = ({suffix}: Suffix) => {
  const translate = useOrganizationLanguageTranslate()
  return translate && enhanceWithSuffixSupport(translate, suffix)
}

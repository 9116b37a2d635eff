import {useOrganizationLanguageTranslate} from '@/backend/workspace/organization-language'
import {type TextKey, type Translate, useTranslate} from '@/core/translate'

// The texts of an invitation to chat and of one to an appointment differ by the end of their keys.

interface Suffix {
  suffix?: string
}

/** What such a pair of keys begins with. */
type VariantKey = {
  [Key in TextKey]: Key extends `${infer Start}_APPOINTMENT` ? Start : never
}[TextKey]

const enhanceWithSuffixSupport =
  (translate: Translate, suffix?: string) => (key: VariantKey, values?: Record<string, unknown>) =>
    translate(`${key}_${suffix === 'appointment' ? 'APPOINTMENT' : 'CHAT'}`, values)

export const useTranslateSuffix = ({suffix}: Suffix) =>
  enhanceWithSuffixSupport(useTranslate(), suffix)

/** In the workspace's language. Nothing until its texts are there. */
export const useOrganizationTranslateSuffix = ({suffix}: Suffix) => {
  const translate = useOrganizationLanguageTranslate()
  return translate && enhanceWithSuffixSupport(translate, suffix)
}

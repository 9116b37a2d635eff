import {
  EducationalText,
  EducationalTextDirection,
  EducationalTextTheme,
} from '@/components/EducationalText'
import {GoNativeBlock} from '@/components/GoNativeBlock'
import {useTranslate} from '@/core/translate'

/** In a phone's browser professionals are led to the app, where their appointments are. */
export const NoMeetingsHere = () => (
  <>
    <EducationalText
      text={useTranslate()('ARROW_TEXT_NO_MOBILEWEB_MEETINGS')}
      theme={EducationalTextTheme.LightBackground}
      direction={EducationalTextDirection.UpArrow}
    />
    <GoNativeBlock />
  </>
)

/*
 * Offers the countries in a select, with a translated placeholder for when none is chosen. The
 * parent keeps the choice: it passes the country in and hears of another through onChangeCountry.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'

import {Icon} from '@/components/controls/Icon'
import {SelectPicker} from '@/components/controls/SelectPicker'
import {Cerulean, MiddleGrey} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {useCountryItems} from './useCountryItems'

interface Props {
  /** A country's name. */
  country?: string
  onChangeCountry?: (country: string) => void
}

/**
 * Both hooks are called within the JSX, so neither may come to stand behind a condition.
 */
export const CountryPicker = ({country, onChangeCountry}: Props) => (
  <SelectPicker
    placeholder={{label: useTranslate()('PHONE_AUTH_SELECT_COUNTRY_PLACEHOLDER'), value: ''}}
    items={useCountryItems(country)}
    value={country}
    onValueChange={onChangeCountry}
    color={Cerulean}
    lineColor={MiddleGrey}
    icon={<Icon of={ChevronDown} size={20} color={Cerulean} />}
  />
)

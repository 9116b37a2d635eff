import {Switch as PlatformSwitch} from 'react-native'

import {Cerulean, DravonelWhite, LightGrey2} from '@/core/theme/colors'
import type {SwitchProps} from './switch-props'

export const Switch = ({label, ...props}: SwitchProps) => (
  <PlatformSwitch
    {...props}
    aria-label={label}
    trackColor={{false: LightGrey2, true: Cerulean}}
    ios_backgroundColor={LightGrey2}
    thumbColor={DravonelWhite}
    // In its row; an iPhone's would stand at the upper edge.
    style={{alignSelf: 'center'}}
  />
)

/*
 * Shows a panel over the call for picking the microphone and camera. MeetingSettings draws the
 * frame, with the heading and the close button, while Devices inside it takes the lists, the
 * selected values and the switch functions from useMeetingSettings and gives one set to each
 * DevicePicker. A pick goes straight to switchMicrophone or switchCamera, with no step to confirm
 * it, and closing merely calls onClose.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import {StyleSheet, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {SelectPicker} from '@/components/controls/SelectPicker'
import type {SelectItem} from '@/components/controls/select-picker-props'
import {Touchable} from '@/components/controls/Touchable'
import {Overlay} from '@/components/overlays/Overlay'
import {SensitiveText} from '@/components/SensitiveText'
import {isMotionReduced} from '@/core/device/reduced-motion'
import {Cerulean, DravonelBlack, DravonelWhite, MiddleGrey2, Transparent} from '@/core/theme/colors'
import {DialogShadow} from '@/core/theme/shadows'
import {LabelText, RowTitle, SectionTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {CornerTop} from './call-measures'
import type {MeetingSettingsProps} from './meeting-settings-props'
import {useMeetingSettings} from './useMeetingSettings'

/** Which microphone and camera the call uses. */
export function MeetingSettings({visible, onClose}: MeetingSettingsProps) {
  const translate = useTranslate()
  const title = translate('SCHEDULED_MEETINGS_MODAL_SETTINGS_TITLE')
  // The opaque style comes last in the list, so with reduced motion it replaces the panel's 0.9
  // white, through which an unblurred call would show.
  return (
    <Overlay visible={visible} ground={Transparent} label={title} onRequestClose={onClose}>
      <View style={[styles.panel, isMotionReduced() && styles.opaque]}>
        <View style={styles.top}>
          <SensitiveText role="heading" style={styles.title}>
            {title}
          </SensitiveText>
          <Touchable onPress={onClose} style={styles.close}>
            <SensitiveText style={styles.closeText}>
              {translate('SCHEDULED_MEETINGS_CLOSE')}
            </SensitiveText>
          </Touchable>
        </View>
        <Devices />
      </View>
    </Overlay>
  )
}

/** Asks anew each time the settings open. */
function Devices() {
  const translate = useTranslate()
  // This hook belongs here, beneath the Overlay. MeetingSettings stays mounted throughout the
  // session with visible false, so up there it would run from the start of the call.
  const settings = useMeetingSettings()
  return (
    <>
      <DevicePicker
        label={translate('GENERIC_MICROPHONE')}
        items={settings.microphones}
        value={settings.selectedMicrophone}
        onValueChange={settings.switchMicrophone}
      />
      <DevicePicker
        label={translate('GENERIC_CAMERA')}
        items={settings.cameras}
        value={settings.selectedCamera}
        onValueChange={settings.switchCamera}
      />
    </>
  )
}

interface DevicePickerProps {
  label: string
  items: SelectItem[]
  value: string
  onValueChange: (deviceId: string) => void
}

/**
 * The label is taken out of the props because it is needed twice, as the text above the field and
 * as the picker's own label. The useTranslate call within the markup is still a hook and must not
 * come under a condition.
 */
const DevicePicker = ({label, ...picker}: DevicePickerProps) => (
  <View style={styles.field}>
    <SensitiveText style={styles.label}>{label}</SensitiveText>
    <SelectPicker
      {...picker}
      label={label}
      placeholder={{label: useTranslate()('SHARE_TEMPLATE_FIELD_SELECT_PLACEHOLDER'), value: ''}}
      lineColor={MiddleGrey2}
      icon={<Icon of={ChevronDown} size={20} color={DravonelBlack} />}
    />
  </View>
)

/**
 * The panel is 600 wide until 94% of its parent is less, below about 638: a parent of 400 gives
 * 376. The close button's margin of -10 cancels its padding, so its text ends in line with the
 * fields while the area to press reaches 10 further.
 */
const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: 600,
    maxWidth: '94%',
    marginTop: CornerTop,
    paddingTop: 20,
    paddingHorizontal: 28,
    paddingBottom: 28,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
    backdropFilter: 'blur(16px)',
    boxShadow: DialogShadow,
  },
  /** Browsers don't blur what lies behind a panel that fades in. */
  opaque: {backgroundColor: DravonelWhite},
  top: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  title: {...SectionTitle, color: DravonelBlack},
  close: {minHeight: 44, justifyContent: 'center', marginRight: -10, paddingHorizontal: 10},
  closeText: {...RowTitle, color: Cerulean},
  field: {marginTop: 20},
  label: {...LabelText, color: DravonelBlack},
})

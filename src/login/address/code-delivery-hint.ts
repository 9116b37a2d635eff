import type {OtpDeliveryInformation} from '@/api-clients/authentication/OtpApi'
import type {Translate} from '@/core/translate'

/** Tells where the code has gone. The server masks the addresses, but the person has just typed the phone number. */
export const codeDeliveryHint = (
  translate: Translate,
  {deliveryType = [], deliveryAddressHint = []}: Partial<OtpDeliveryInformation> = {},
  phoneNumberOrEmail = '',
) => {
  const phoneNumber = phoneNumberOrEmail.includes('@') ? '' : phoneNumberOrEmail
  const [type] = deliveryType
  const [address] = deliveryAddressHint

  if (deliveryType.length === 1 && deliveryAddressHint.length === 1) {
    return type === 'EMAIL'
      ? translate('LOGIN_ENTER_OTP_DELIVERY_HINT_EMAIL', {hint: address})
      : translate('LOGIN_ENTER_OTP_DELIVERY_HINT_SMS', {hint: phoneNumber || address})
  }
  const hints = phoneNumber
    ? [phoneNumber, ...deliveryAddressHint.filter(hint => hint.includes('@'))]
    : deliveryAddressHint
  return translate('LOGIN_ENTER_OTP_DELIVERY_HINT_BOTH', {hint: hints.join(', ')})
}

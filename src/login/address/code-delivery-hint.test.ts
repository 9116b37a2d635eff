/*
 * Checks which address the hint names: the typed phone number instead of its masked form, but the
 * server's masked one for e-mail.
 */
import {codeDeliveryHint} from './code-delivery-hint'

const phone = '+46701740635'
const maskedPhone = '+*******0635'
const email = 'e***@mail.example'

test.each([
  [['SMS'], [maskedPhone], phone, `SMS ${phone}`],
  [['SMS'], [maskedPhone], 'elsa@mail.example', `SMS ${maskedPhone}`],
  [['EMAIL'], [email], phone, `EMAIL ${email}`],
  [['SMS', 'EMAIL'], [maskedPhone, email], phone, `BOTH ${phone}, ${email}`],
  [['SMS', 'EMAIL'], [maskedPhone, email], 'elsa@mail.example', `BOTH ${maskedPhone}, ${email}`],
] as const)('code by %j to %j for %s', (deliveryType, deliveryAddressHint, address, expected) => {
  // Keeps the last part of the key and the hint, so 'LOGIN_ENTER_OTP_DELIVERY_HINT_SMS' becomes
  // 'SMS' followed by the address.
  const translate = (key: string, values?: {hint?: string}) =>
    `${key.split('_').pop()} ${values?.hint}`
  const sent = {deliveryType: [...deliveryType], deliveryAddressHint: [...deliveryAddressHint]}
  expect(codeDeliveryHint(translate, sent, address)).toBe(expected)
})

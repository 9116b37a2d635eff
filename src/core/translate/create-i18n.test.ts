/*
 * Starts whole translation instances, with the configured endpoint or an address that can't be
 * reached, and checks the language, the placeholders and what stands in for missing texts. Each
 * start resolves in onReady, when the loads have succeeded or failed.
 */
import {translationsEndpoint} from '@/core/settings/environment'
import {createI18n, type TextKey} from './create-i18n'

const nowhere = 'http://localhost:1/{lng}.json'

const start = (locale: string, address = translationsEndpoint()) =>
  new Promise<ReturnType<typeof createI18n>>(resolve => {
    // onReady comes after the loads have settled, never during createI18n, so i18n is assigned by
    // the time it is read here.
    const i18n = createI18n(locale, address, () => resolve(i18n))
  })

// A catalogue kept by an earlier test would count as fresh and be used without asking the address.
beforeEach(() => localStorage.clear())

test.each([
  ['a region after a hyphen', 'pt-BR', 'pt', 'Cancelar'],
  ['a region after an underscore', 'sv_SE', 'sv', 'Avbryt'],
  ['a language that the app has no texts in', 'nb-NO', 'nb', 'Cancel'],
])('a device with %s', async (_, locale, language, cancel) => {
  const i18n = await start(locale)
  // The language stays "nb" even without a catalogue for it; only the texts fall back to English.
  expect(i18n.language).toBe(language)
  expect(i18n.translate('GENERIC_CANCEL')).toBe(cancel)
})

test('fills placeholders as they are given, leaves out missing ones, and shows an unknown key', async () => {
  const {translate} = await start('en')
  const key = 'SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR'
  expect(translate(key, {name: '<b>A&B</b>'})).toBe("<b>A&B</b> couldn't be removed. Try again.")
  expect(translate(key)).toBe(" couldn't be removed. Try again.")
  expect(translate('NO_SUCH_KEY' as TextKey)).toBe('NO_SUCH_KEY')
})

test('a translation begins where its line does, unless it goes on in a sentence', async () => {
  // The English text of the second key doesn't begin with a letter, so the blank before its
  // translation stays.
  const {translate} = await start('nl')
  expect(translate('MESSAGES_SHARE_OPTION_PDF')).toBe('PDF-bestand delen')
  expect(translate('LOGIN_USER_CONSENT_TEXT_POLICY_3')).toBe(' heb gelezen.')
})

test('without a connection, shows the texts of the last time, and English ones the first time', async () => {
  // Both loads fail here, and English comes from the JSON file that is part of the app.
  const first = await start('fi', nowhere)
  expect(first.translate('GENERIC_CANCEL')).toBe('Cancel')

  await start('fi')
  const later = await start('fi', nowhere)
  expect(later.translate('GENERIC_CANCEL')).toBe('Peruuttaa')
})

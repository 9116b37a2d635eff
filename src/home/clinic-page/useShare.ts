/*
 * Lets a professional pass on the clinic's page: by clipboard, through the phone's share sheet, or
 * in a popup for WhatsApp or Facebook. All ways share the same text, which is the server's
 * invitation or, failing that, the page's address. Each handler first tracks the channel and then
 * acts, so what is counted is the press and not a completed share. Closing the screen depends on
 * whether it was opened inside the onboarding flow.
 */
import {useDispatch, useSelector} from 'react-redux'

import {trackProOnboardingShares} from '@/backend/analytics/trackers'
import {useAttempt} from '@/components/overlays/useAttempt'
import {ignoreError} from '@/core/async/do-nothing'
import {openURLAsPopup} from '@/core/device/open-as-popup'
import {isIOS} from '@/core/device/platform'
import {shareText} from '@/core/device/share-text'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {digitalClinicHostUrl} from '@/core/settings/environment'
import {FACEBOOK_HOST, WHATSAPP_CHAT_HOST} from '@/core/settings/product-settings'
import {
  SYSTEM_MESSAGE_COPY_ERROR,
  SYSTEM_MESSAGE_SHARE_CLINIC_PAGE_LINK_COPIED,
} from '@/core/settings/system-message-keys'
import {toQueryParameters} from '@/core/text/to-query-parameters'
import {useTranslate} from '@/core/translate'
import {resetNavigationToHome, safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {selectUserInfo} from '@/state/login-state'
import {type OrganizationDetails, selectOrganization} from '@/state/organization'
import {showSystemMessage} from '@/state/system-message'
import {isInsideOnboardingFlow} from './inside-onboarding-flow'

/**
 * An address from the server wins. If it is missing or empty, one is put together from the host
 * and the public id.
 */
const getDigitalClinicUrl = ({digitalClinicUrl, publicId}: Partial<OrganizationDetails>) =>
  digitalClinicUrl || `${digitalClinicHostUrl()}/${publicId}`

/** As the server has written it for the clinic's patients, in their language. */
const getInvitationMessage = (organization: Partial<OrganizationDetails>) =>
  organization.digitalClinicInviteMessage || getDigitalClinicUrl(organization)

const popupWidth = 600

export const useShare = ({navigation, route}: ScreenProps) => {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const attempt = useAttempt()
  const organization = useSelector(selectOrganization)
  const userId = useSelector(selectUserInfo)?.organizationRepresentativeUuid ?? ''
  const text = getInvitationMessage(organization)

  const trackShareActivity = (Share_on: string) => trackProOnboardingShares({Share_on}, userId)

  return {
    translate,
    handleCopyPressed() {
      trackShareActivity('copy')
      // The confirmation is dispatched only after the clipboard has taken the text; if writing
      // fails, that line isn't reached.
      attempt(SYSTEM_MESSAGE_COPY_ERROR, async () => {
        await writeToClipboard(text)
        dispatch(showSystemMessage(SYSTEM_MESSAGE_SHARE_CLINIC_PAGE_LINK_COPIED))
      })
    },
    /** On phones. */
    handleSharePressed() {
      // Anything that isn't iOS is counted as Android, so this handler suits phones only.
      trackShareActivity(isIOS ? 'ios' : 'android')
      shareText(text).catch(ignoreError)
    },
    /** In browsers. */
    buttonShareWebWhatsApp() {
      trackShareActivity('whatsapp')
      openURLAsPopup(`https://${WHATSAPP_CHAT_HOST}/?${toQueryParameters({text})}`, popupWidth)
    },
    buttonShareWebFacebook() {
      trackShareActivity('facebook')
      // Facebook takes the link apart from the words, so `u` has to be the bare address even when
      // the text is an invitation. Without an invitation both hold the same address.
      const query = toQueryParameters({quote: text, u: getDigitalClinicUrl(organization)})
      openURLAsPopup(`https://${FACEBOOK_HOST}/sharer.php?${query}`, popupWidth)
    },
    handleClose() {
      // At the end of onboarding the navigation is reset to home, so closing doesn't lead back
      // into its steps.
      if (isInsideOnboardingFlow(route)) {
        resetNavigationToHome(navigation, 'ORGANIZATION_REPRESENTATIVE')
      } else {
        safelyGoBack(navigation)
      }
    },
  }
}

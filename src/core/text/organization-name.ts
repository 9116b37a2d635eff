import {DEFAULT_WORKSPACE_NAME} from '@/core/settings/constants'
import type {Translate} from '@/core/translate'

/** Until somebody names it, a workspace has a name of the server's own. */
export const formatOrganizationName = (name: string | null | undefined, translate: Translate) =>
  name === DEFAULT_WORKSPACE_NAME
    ? translate('NEW_ONBOARDING_DEFAULT_WORKSPACE_NAME')
    : (name ?? '')

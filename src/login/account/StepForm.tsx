import type {ReactNode} from 'react'

import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {type Banner, Banners} from '@/components/overlays/Banners'
import {SafeAreaFoot} from '@/components/safe-area'
import {isMobileWeb, isWeb} from '@/core/device/platform'

interface Props {
  title: string
  description?: string
  /** Without it an arrow leads back. */
  leaveText?: string
  onLeave: () => void
  submitText: string
  canSubmit: boolean
  onSubmit: () => void
  isLoading: boolean
  /** What went wrong, if it isn't said under a field. */
  banners?: Banner[]
  /** The step's fields. */
  children: ReactNode
}

/** A question with a field or two, and the button that leads on. */
export function StepForm({
  title,
  description,
  leaveText,
  onLeave,
  submitText,
  canSubmit,
  onSubmit,
  isLoading,
  banners = [],
  children,
}: Props) {
  const button = (
    <FormView.SubmitButton title={submitText} onSubmit={onSubmit} disabled={!canSubmit} />
  )
  return (
    <FormView>
      <LoadingModal loading={isLoading} />
      <FormView.Header
        leftTitle={leaveText}
        onBack={onLeave}
        showBottomBorder={!leaveText && isWeb && !isMobileWeb}
      />
      <Banners items={banners} />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <FormView.Title>{title}</FormView.Title>
        {description && <FormView.Description>{description}</FormView.Description>}
        {children}
        {isWeb && button}
      </FormView.ScrollContent>
      {/* On phones it stays above the keyboard, within the thumb's reach. */}
      {!isWeb && button}
      {!isWeb && <SafeAreaFoot room={10} />}
    </FormView>
  )
}

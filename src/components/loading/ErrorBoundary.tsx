import {Component, type ErrorInfo, type ReactNode} from 'react'

import {logger} from '@/core/logger'

interface Props {
  children: ReactNode
  /** Draws what stands in the place of the children once they have failed. */
  renderError: (retry: () => void) => ReactNode
}

/** Keeps a part that can't be drawn from taking the rest of the app along. */
export class ErrorBoundary extends Component<Props, {hasFailed: boolean}> {
  override state = {hasFailed: false}
  static getDerivedStateFromError = () => ({hasFailed: true})

  // The error itself may quote what people have written.
  override componentDidCatch({name}: Error, {componentStack}: ErrorInfo) {
    logger.error(`${name} while drawing${componentStack}`)
  }

  retry = () => this.setState({hasFailed: false})

  override render() {
    return this.state.hasFailed ? this.props.renderError(this.retry) : this.props.children
  }
}

import { Component, type ReactNode } from 'react'
import { reportError } from '@/platform/crash-reports'

type FailureBoundaryProps = {
  /** What has failed, for crash reports. */
  place: string
  /** Stands in the place of what has failed, until it asks to be replaced again. */
  otherwise: (drawAgain: () => void) => ReactNode
  children?: ReactNode
}

/** An error of drawing costs what this wraps, and nothing around it. */
export class FailureBoundary extends Component<FailureBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  override componentDidCatch(error: unknown): void {
    reportError(error, { place: this.props.place })
  }

  private readonly drawAgain = () => this.setState({ hasFailed: false })

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.otherwise(this.drawAgain) : this.props.children
  }
}

import { Component, type ReactNode } from 'react'
import { reportError } from '@/platform/crash-reports'

type FailureBoundaryProps = {
  /** What has failed, for crash reports. */
  place: string
  /** Stands in the place of what has failed, until it asks to be replaced again. */
  otherwise: (drawAgain: () => void) => ReactNode
  /** What is drawn, where that can change: another one is drawn whatever the last one did. */
  record?: unknown
  children?: ReactNode
}

/** An error of drawing costs what this wraps, and nothing around it. */
export class FailureBoundary extends Component<FailureBoundaryProps, { hasFailed: boolean; record?: unknown }> {
  override state = { hasFailed: false, record: this.props.record }

  static getDerivedStateFromProps = ({ record }: FailureBoundaryProps, last: { record?: unknown }) => (record === last.record ? null : { hasFailed: false, record })

  static getDerivedStateFromError = () => ({ hasFailed: true })

  override componentDidCatch(error: unknown): void {
    reportError(error, { place: this.props.place })
  }

  private readonly drawAgain = () => this.setState({ hasFailed: false })

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.otherwise(this.drawAgain) : this.props.children
  }
}

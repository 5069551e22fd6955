import { Component, type PropsWithChildren } from 'react'

/**
 * When a component throws, React ends the app without calling the global error listeners. This does.
 */
export class ErrorWatch extends Component<PropsWithChildren, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true })

  override state = { hasFailed: false }

  override componentDidCatch(error: Error) {
    ErrorUtils.getGlobalHandler()(error, true)
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}

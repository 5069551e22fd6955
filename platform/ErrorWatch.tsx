import { Component, type PropsWithChildren } from 'react'

/** React ends the app over what a component throws, past all who listen for errors: this tells them. */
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

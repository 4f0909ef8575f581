import { Component, type ErrorInfo, type ReactNode } from 'react';

interface SelectorBoundaryProps {
  /** What is drawn from; with another one there is another try. */
  source: unknown;
  renderError?: () => ReactNode;
  children: ReactNode;
}

interface BoundaryState {
  hasFailed: boolean;
  source?: unknown;
}

/** One odd value must not take the header or the panel down. */
export class SelectorBoundary extends Component<SelectorBoundaryProps, BoundaryState> {
  override state: BoundaryState = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ source }: SelectorBoundaryProps, state: BoundaryState) {
    return source === state.source ? null : { source, hasFailed: false };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    console.error('A parameter of the report could not be drawn.', error, componentStack);
  }

  override render() {
    return this.state.hasFailed ? this.props.renderError?.() : this.props.children;
  }
}

import { Component, type ErrorInfo, type ReactNode } from 'react';

interface SelectorBoundaryProps {
  /** The data that the children render. When it changes after an error, the children render again. */
  source: unknown;
  renderError?: () => ReactNode;
  children: ReactNode;
}

interface BoundaryState {
  hasFailed: boolean;
  source?: unknown;
}

/** Keeps an unexpected value in one field above a report from breaking the whole header or panel. */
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

import { Component, type ReactNode } from 'react';

/** Renders nothing if the content of a host or module fails: a cell has no room for a message. */
export class CellBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

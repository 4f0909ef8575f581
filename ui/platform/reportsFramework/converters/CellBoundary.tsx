import { Component, type ReactNode } from 'react';

/** Renders nothing if a cell's content from outside the report fails: there is no room for a message. */
export class CellBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

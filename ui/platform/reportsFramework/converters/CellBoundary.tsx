import { Component, type ReactNode } from 'react';

/** Where what is drawn by others fails, there is nothing: a cell has no room for a notice. */
export class CellBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

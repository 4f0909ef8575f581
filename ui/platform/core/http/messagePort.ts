import type { ReactNode } from 'react';

/** How the network speaks to people. Until the dialogs have taken over, it stays silent. */
export interface NetworkMessages {
  /** Shows an error dialog. */
  error(dialog: { content: ReactNode }): unknown;
  /** Shows a warning dialog in a place of its own, so that it replaces no other. */
  warning(dialog: { id: string; content: ReactNode }): unknown;
  /**
   * Asks whether the page may be left: fulfils when it may, at once when nothing is unsaved, and
   * rejects when the person stays.
   */
  leavePage(question: { content: ReactNode }): Promise<unknown>;
  /** Says again that another tab has changed the session: somebody tries to save in the old one. */
  sessionSwitched(): unknown;
}

/** Filled in at start by what draws dialogs: `Object.assign(messagePort, { ... })`. */
export const messagePort: NetworkMessages = {
  error: () => undefined,
  warning: () => undefined,
  leavePage: () => Promise.resolve(),
  sessionSwitched: () => undefined,
};

import type { ReactNode } from 'react';

/** How the network speaks to people. Until the dialogs have taken over, it stays silent. */
export interface NetworkMessages {
  /** Shows an error dialog. */
  error(dialog: { content: ReactNode }): unknown;
  /**
   * Shows a warning dialog in a place of its own, so that it replaces no other. Fulfils when it is
   * closed.
   */
  warning(dialog: { id: string; content: string }): unknown;
  /**
   * Called for what a request was to do after the session's end. Says so to who tries to save; a page
   * that reads only waits for what is being said. Fulfils when the person stays all the same.
   */
  sessionEnded(isSaving: boolean): Promise<unknown>;
}

/** Filled in at start by what draws dialogs: `Object.assign(messagePort, { ... })`. */
export const messagePort: NetworkMessages = {
  error: () => undefined,
  warning: () => undefined,
  sessionEnded: () => new Promise(() => {}),
};

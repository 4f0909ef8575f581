import type { ReactNode } from 'react';

/** The dialogs that the HTTP client shows. Until `messagePort` has real ones, nothing is shown. */
export interface NetworkMessages {
  error(dialog: { content: ReactNode }): unknown;
  /**
   * Shows a warning dialog with an id of its own, so that it doesn't replace another dialog. Fulfils when it
   * is closed.
   */
  warning(dialog: { id: string; content: string }): unknown;
  /**
   * Called for each request after the session's end. Shows a message when the user tries to save; reads only
   * wait for the message that is open. Fulfils when the user stays on the page all the same.
   */
  sessionEnded(isSaving: boolean): Promise<unknown>;
}

/** The HTTP client's dialogs, set when the client starts: `Object.assign(messagePort, { ... })`. */
export const messagePort: NetworkMessages = {
  error: () => undefined,
  warning: () => undefined,
  sessionEnded: () => new Promise(() => {}),
};

export const APP_SHELL_EVENTS = {
  Logout: 'logout',
  ChunkLoadFailed: 'chunkLoadFailed',
  SwitchEin: 'switchEin',
  SwitchCompany: 'switchCompany',
} as const;
type ShellEvent = (typeof APP_SHELL_EVENTS)[keyof typeof APP_SHELL_EVENTS];

/** Can return a promise, which delays the next handler and the change of the page. */
export type ShellEventHandler = () => unknown;

/** Runs handlers before the client leaves the page. */
export class ShellEvents {
  private readonly handlers = new Map<ShellEvent, Set<ShellEventHandler>>();

  on(event: ShellEvent, handler: ShellEventHandler) {
    this.handlers.set(event, (this.handlers.get(event) ?? new Set()).add(handler));
  }

  off(event: ShellEvent, handler: ShellEventHandler) {
    this.handlers.get(event)?.delete(handler);
  }

  /** Calls the handlers one after another. A failing handler doesn't stop the others. */
  async trigger(event: ShellEvent) {
    for (const handler of this.handlers.get(event) ?? []) {
      try {
        await handler();
      } catch (error) {
        console.error(error);
      }
    }
  }
}

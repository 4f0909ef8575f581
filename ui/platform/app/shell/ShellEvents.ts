export const APP_SHELL_EVENTS = {
  Logout: 'logout',
  ChunkLoadFailed: 'chunkLoadFailed',
  SwitchEin: 'switchEin',
  SwitchCompany: 'switchCompany',
} as const;
type ShellEvent = (typeof APP_SHELL_EVENTS)[keyof typeof APP_SHELL_EVENTS];

/** May return a promise; what comes next waits for it. */
export type ShellEventHandler = () => unknown;

/** What others want to have done before the page goes. */
export class ShellEvents {
  private readonly handlers = new Map<ShellEvent, Set<ShellEventHandler>>();

  on(event: ShellEvent, handler: ShellEventHandler) {
    this.handlers.set(event, (this.handlers.get(event) ?? new Set()).add(handler));
  }

  off(event: ShellEvent, handler: ShellEventHandler) {
    this.handlers.get(event)?.delete(handler);
  }

  /** Runs the handlers one after another; one that fails holds up nobody. */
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

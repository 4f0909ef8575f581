import type { ClassicMessages } from '../../../ui/platform/app/common/supportPanel/classicMessages';
import { encodeQueryParams } from '../../../ui/platform/core/text/urlUtils';

type OpenRequest = ClassicMessages['MSG_HCM_OPEN_SUPPORT_PANEL'];

/**
 * The place in which the client draws the help panel, and its toasts, beside all pages of this site. The
 * client in it says what there is to be seen; until it does so it hasn't started.
 */
export class HelpFrame {
  constructor(
    private readonly frame: HTMLIFrameElement,
    private readonly home: string,
  ) {}

  /** Brings the client, which shows nothing until it has something to tell. */
  start() {
    this.load();
  }

  open(request: OpenRequest) {
    if (this.frame.dataset.shows === undefined) this.load(request);
    else tell(this.frame, 'MSG_HCM_OPEN_SUPPORT_PANEL', request);
  }

  hasFocus() {
    return document.activeElement === this.frame;
  }

  /** Whether it was the client in this frame that has given the host a callback. */
  owns(handler: unknown) {
    return isOf(this.frame, handler);
  }

  private load({ launch_point, trigger_id, id }: OpenRequest = {}) {
    const query = encodeQueryParams({ launchPoint: launch_point, triggerId: trigger_id, id });
    this.frame.src = `${this.home}#help/panel${query && `?${query}`}`;
  }
}

/** Callbacks come from the window of their frame, with its own kind of functions. */
export const isOf = ({ contentWindow }: HTMLIFrameElement, handler: unknown) => {
  const { Function: Callback } = (contentWindow ?? {}) as Partial<typeof globalThis>;
  return Callback !== undefined && handler instanceof Callback;
};

export function tell<Type extends keyof ClassicMessages>(
  { contentWindow }: HTMLIFrameElement,
  type: Type,
  message: ClassicMessages[Type],
) {
  contentWindow?.postMessage({ type, ...message }, location.origin);
}

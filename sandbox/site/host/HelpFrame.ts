import type { ClassicMessages } from '../../../ui/platform/app/common/supportPanel/classicMessages';
import { encodeQueryParams } from '../../../ui/platform/core/text/urlUtils';

type OpenRequest = ClassicMessages['MSG_HCM_OPEN_SUPPORT_PANEL'];

/**
 * The frame in which the client renders the help panel and its toasts, beside all pages of this site. The
 * client writes into `data-shows` what is visible. Without that attribute, the client hasn't started yet.
 */
export class HelpFrame {
  constructor(
    private readonly frame: HTMLIFrameElement,
    private readonly home: string,
  ) {}

  /** Loads the client into the frame. It shows nothing until the help panel or a toast opens. */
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

  /** Whether a callback comes from the client in this frame. */
  owns(handler: unknown) {
    return isOf(this.frame, handler);
  }

  private load({ launch_point, trigger_id, id }: OpenRequest = {}) {
    const query = encodeQueryParams({ launchPoint: launch_point, triggerId: trigger_id, id });
    this.frame.src = `${this.home}#help/panel${query && `?${query}`}`;
  }
}

/** Whether a callback comes from the given frame: each window has a `Function` class of its own. */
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

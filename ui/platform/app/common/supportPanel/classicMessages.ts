import { isPlainObject } from '../../../runtime/objects/objectUtils';

/** Messages that a classic page sends to the client's frames, by type. */
export interface ClassicMessages {
  /** Sent when the user opens help in the classic site around the client, maybe on a certain topic. */
  MSG_HCM_OPEN_SUPPORT_PANEL: {
    launch_point?: string;
    trigger_id?: string | number;
    id?: string | number;
  };
  /** Sent when the user has navigated to another page. */
  MSG_HCM_CURRENT_PAGE_LINK: { blendedUrl?: string };
}

/** Listens to messages of one type. Messages from other origins are ignored. */
export function onClassicMessage<Type extends keyof ClassicMessages>(
  type: Type,
  handler: (message: ClassicMessages[Type]) => void,
) {
  window.addEventListener('message', ({ origin, data }) => {
    if (origin === location.origin && isPlainObject(data) && data.type === type) {
      handler(data as ClassicMessages[Type]);
    }
  });
}

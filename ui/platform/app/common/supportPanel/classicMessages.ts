import { isPlainObject } from '../../../runtime/objects/objectUtils';

/** What a classic page tells the client in its frames. */
export interface ClassicMessages {
  /** The user has asked for the panel there, maybe for one topic. */
  MSG_HCM_OPEN_SUPPORT_PANEL: {
    launch_point?: string;
    trigger_id?: string | number;
    id?: string | number;
  };
  /** The user has come to another page. */
  MSG_HCM_CURRENT_PAGE_LINK: { blendedUrl?: string };
}

/** Hears messages of one type, from pages of the own site only. */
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

import { useId, useState } from 'react';

/** The state of a lookup's popup: whether it is open, and the text that it searches for first. */
export function useBrowsing(
  id: string,
  { onOpen, onClose }: { onOpen?: () => void; onClose?: () => void } = {},
) {
  // A lookup can be inside the popup of another lookup, so each popup needs its own id.
  const popupId = id + useId();
  const [text, setText] = useState<string>();
  return {
    open(search: string) {
      setText(search);
      onOpen?.();
    },
    defaultSearch: text,
    popup: {
      id: popupId,
      isOpened: text !== undefined,
      onClose() {
        setText(undefined);
        onClose?.();
      },
    },
  };
}

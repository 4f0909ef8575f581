import { useId, useState } from 'react';

/** The popup of a lookup: whether it is open, and which text it begins with. */
export function useBrowsing(
  id: string,
  { onOpen, onClose }: { onOpen?: () => void; onClose?: () => void } = {},
) {
  // A lookup can stand in the popup of another one.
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

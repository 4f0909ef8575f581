import { useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';
import type { PopoverHandle } from '../panel/SimplePopover';

/** How long the pointer rests on something before it is explained, and how long that stays after it has left, in ms. */
const OPEN_DELAY = 500;
const CLOSE_DELAY = 100;
/** Within this time, in ms, after the tooltip has opened, a press was still meant to open it. */
const OPENING = 400;

interface TooltipOptions {
  isDisabled?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
}

/** When a tooltip is open: after a press on what it explains, or while the pointer rests there. */
export function useTooltip({ isDisabled = false, onOpen, onClose }: TooltipOptions) {
  const [openedBy, setOpenedBy] = useState<'hover' | 'press'>();
  const popover = useRef<PopoverHandle>(null);
  const timer = useTimer();
  const openedAt = useRef(0);
  const isOpen = openedBy !== undefined;

  const open = useEvent((by: 'hover' | 'press') => {
    if (isOpen || isDisabled) return;
    setOpenedBy(by);
    openedAt.current = performance.now();
    onOpen?.();
  });
  const finish = () => {
    setOpenedBy(undefined);
    onClose?.();
  };
  const close = () => {
    timer.cancel();
    if (popover.current) popover.current.close();
    // Its panel is still being loaded.
    else if (isOpen) finish();
  };
  return {
    isOpen,
    close,
    toggle() {
      if (isDisabled || (isOpen && performance.now() - openedAt.current < OPENING)) return;
      timer.cancel();
      if (isOpen) close();
      else open('press');
    },
    hoverHandlers: {
      onMouseEnter: () => timer.start(() => open('hover'), OPEN_DELAY),
      onMouseLeave() {
        timer.cancel();
        // What covers the page isn't closed by the pointer's moves.
        if (!isDisabled && !popover.current?.isOpenedAsPopup()) timer.start(close, CLOSE_DELAY);
      },
    },
    /** For the `TooltipPopover`, which is drawn only while it is open. */
    popoverProps: {
      ref: popover,
      isOpen,
      isFocusKept: openedBy === 'hover',
      onClose: finish,
      onReopen: () => setOpenedBy('hover'),
    },
  };
}

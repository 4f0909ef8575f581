import { useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';
import type { PopoverHandle } from '../panel/SimplePopover';

/** How long a tooltip waits before it opens, in ms. `CLOSE_DELAY` begins when the pointer has left. */
const OPEN_DELAY = 500;
const CLOSE_DELAY = 100;
/** A click this soon after the tooltip has opened, in ms, was meant to open it, and doesn't close it. */
const OPENING = 400;

interface TooltipOptions {
  isDisabled?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
}

/** Controls when a tooltip is open: after a click on its trigger, or while the pointer is over the trigger. */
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
    // While the tooltip's panel is still being loaded, only the state has to be reset.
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
        // A tooltip that is shown as a popup stays open when the pointer moves away.
        if (!isDisabled && !popover.current?.isOpenedAsPopup()) timer.start(close, CLOSE_DELAY);
      },
    },
    /** The props for `TooltipPopover`, which is only rendered while the tooltip is open. */
    popoverProps: {
      ref: popover,
      isOpen,
      isFocusKept: openedBy === 'hover',
      onClose: finish,
      onReopen: () => setOpenedBy('hover'),
    },
  };
}

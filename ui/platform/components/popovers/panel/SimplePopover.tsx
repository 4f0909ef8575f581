import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import {
  FloatingPopover,
  type FloatingPopoverProps,
  type OpenPopoverHandle,
} from './FloatingPopover';
import { PopoverAsPopup, type PopoverPopupProps } from './PopoverAsPopup';
import { PopoverContext } from './PopoverContext';
import type { ClosePopover } from './popoverContent';
import { closeSharedPopup, ownsSharedPopup } from './sharedPopup';

export interface PopoverHandle {
  open(): void;
  close: ClosePopover;
  forceClose: ClosePopover;
  focusContent(event: { keyCode: number }): void;
  /** Whether the content had no room beside its anchor, and is shown as a popup. */
  isOpenedAsPopup(): boolean;
}

export interface SimplePopoverProps extends FloatingPopoverProps, PopoverPopupProps {
  /** Opens or closes the popover whenever it changes. */
  isOpen?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  ref?: Ref<PopoverHandle>;
}

/** The panel that every menu, tooltip and suggestion list floats in. A closed one costs nothing. */
export function SimplePopover({
  isOpen: wantedIsOpen = false,
  onOpen,
  onClose,
  ref,
  ...props
}: SimplePopoverProps) {
  const [popoverId] = useState(generatePopoverId);
  const [view, setView] = useState<'closed' | 'floating' | 'popup'>('closed');
  const isOpen = useRef(false);
  const placeholder = useRef<HTMLSpanElement>(null);
  const opened = useRef<OpenPopoverHandle>(null);

  const open = useEvent(() => {
    if (isOpen.current) return;
    isOpen.current = true;
    setView('floating');
    onOpen?.();
  });
  const close: ClosePopover = useEvent((restoreFocus) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    if (restoreFocus) opened.current?.returnFocus?.();
    closeSharedPopup(popoverId);
    setView('closed');
    onClose?.();
  });
  useLayoutEffect(() => {
    if (wantedIsOpen) open();
    else close();
  }, [wantedIsOpen, open, close]);

  useImperativeHandle(ref, () => ({
    open,
    close,
    forceClose: close,
    focusContent: (event) => opened.current?.focusContent(event),
    isOpenedAsPopup: () => ownsSharedPopup(popoverId),
  }));

  const openProps = { ...props, popoverId, close, ref: opened };
  return (
    <>
      {/* Tells which popover this one was opened in. */}
      <span ref={placeholder} data-popover-trigger-id={popoverId} hidden />
      {view === 'floating' && (
        <FloatingPopover
          {...openProps}
          getDefaultAnchor={() => placeholder.current?.parentElement}
          onNoRoom={() => setView('popup')}
        />
      )}
      {view === 'popup' && <PopoverAsPopup {...openProps} />}
    </>
  );
}
SimplePopover.Context = PopoverContext;

function generatePopoverId() {
  return `popover-${Math.random().toString(36).slice(2, 9)}`;
}

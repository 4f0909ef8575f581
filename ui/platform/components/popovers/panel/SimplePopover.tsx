import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { OpenPopoverHandle } from './FloatingPopover';
import type { OpenPopover, PopoverViewProps } from './OpenPopover';
import { PopoverContext } from './PopoverContext';
import type { ClosePopover } from './popoverContent';
import { closeSharedPopup, ownsSharedPopup } from './sharedPopup';

export interface PopoverHandle {
  open(): void;
  close: ClosePopover;
  forceClose: ClosePopover;
  focusContent(event: { keyCode: number }): void;
  /** Whether the popover had no room beside its anchor, and is shown as a popup. */
  isOpenedAsPopup(): boolean;
}

export interface SimplePopoverProps extends PopoverViewProps {
  /** The popover opens or closes whenever this prop changes. */
  isOpen?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  ref?: Ref<PopoverHandle>;
}

let Panel: typeof OpenPopover | undefined;

/** Loads the code of open popovers when the first one opens, or earlier, so that the user needn't wait. */
export async function loadPopovers() {
  Panel ??= (await loadPart(import('./OpenPopover'))).OpenPopover;
}

/** The floating panel of all menus, tooltips and suggestion lists. Only an open panel is rendered. */
export function SimplePopover({
  isOpen: wantedIsOpen = false,
  onOpen,
  onClose,
  ref,
  ...props
}: SimplePopoverProps) {
  const [popoverId] = useState(generatePopoverId);
  const [view, setView] = useState<'closed' | 'floating' | 'popup'>('closed');
  const [, setIsLoaded] = useState(false);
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
  const isWaiting = view !== 'closed' && !Panel;
  useEffect(() => {
    if (!isWaiting) return;
    loadPopovers().then(
      () => setIsLoaded(true),
      (error) => {
        console.error(error);
        close();
      },
    );
  }, [isWaiting, close]);

  useImperativeHandle(ref, () => ({
    open,
    close,
    forceClose: close,
    focusContent: (event) => opened.current?.focusContent(event),
    isOpenedAsPopup: () => ownsSharedPopup(popoverId),
  }));

  return (
    <>
      {/* Marks where the popover is rendered, so that a popover around it treats it as part of its content. */}
      <span ref={placeholder} data-popover-trigger-id={popoverId} hidden />
      {view !== 'closed' && Panel && (
        <Panel
          {...props}
          popoverId={popoverId}
          close={close}
          ref={opened}
          isPopup={view === 'popup'}
          getDefaultAnchor={() => placeholder.current?.parentElement}
          onNoRoom={() => setView('popup')}
        />
      )}
    </>
  );
}
SimplePopover.Context = PopoverContext;

function generatePopoverId() {
  return `popover-${Math.random().toString(36).slice(2, 9)}`;
}

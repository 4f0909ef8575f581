import { localize } from '@tovu/i18n';
import { type ReactElement, type ReactNode, useEffect, useImperativeHandle, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { StyledButton } from '../../buttons/StyledButton';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { ViewPopupService } from '../../popups/ViewPopupService';
import type { OpenPopoverProps } from './FloatingPopover';
import { PopoverChildren, type PopoverContentHandle } from './popoverContent';
import { leaveSharedPopup, ownsSharedPopup, takeSharedPopup } from './sharedPopup';
import '../texts';

const POPUP_ID = 'popover_popup';

export interface PopoverPopupProps {
  /** The title that the popover gets when it is shown as a popup. */
  label?: ReactNode;
  /** Whether the popup's content has padding. By default, it has, unless `noContainerPaddings` is set. */
  hasPopupViewPaddings?: boolean;
  noContainerPaddings?: boolean;
  /** Renders the popup itself, instead of the standard frame around the children. */
  renderPopupView?: () => ReactElement;
  isPopupShouldUpdateOnChildrenChange?: boolean;
  isThemeEnabled?: boolean;
  children?: ReactNode;
}

/** An open popover that is shown as a popup, because there is no room beside its anchor. */
export function PopoverAsPopup({
  popoverId,
  close,
  ref,
  label,
  noContainerPaddings = false,
  hasPopupViewPaddings = !noContainerPaddings,
  renderPopupView,
  isPopupShouldUpdateOnChildrenChange,
  isThemeEnabled,
  children,
}: PopoverPopupProps & OpenPopoverProps) {
  const childRef = useRef<PopoverContentHandle>(null);
  const isShown = useRef(false);
  useImperativeHandle(ref, () => ({
    focusContent: (event) => childRef.current?.focusContent?.(event),
  }));

  const render = useEvent(
    () =>
      renderPopupView?.() ?? (
        <PopoverPopupView title={label} hasPopupViewPaddings={hasPopupViewPaddings}>
          <PopoverChildren
            contentRef={childRef}
            close={close}
            isOpen
            isPopupView
            isThemeEnabled={isThemeEnabled}
          >
            {children}
          </PopoverChildren>
        </PopoverPopupView>
      ),
  );

  // Opens the popup in an effect, since it can't be rendered while this component is rendering.
  useEffect(() => {
    const timer = setTimeout(() => {
      const closePopup = () => ViewPopupService.close(POPUP_ID);
      const owner = { popoverId, closePopup, onClose: close };
      takeSharedPopup(owner);
      ViewPopupService.showPopup({
        id: POPUP_ID,
        componentElement: render(),
        onAfterClose: () => leaveSharedPopup(owner),
      });
      isShown.current = true;
    });
    return () => clearTimeout(timer);
  }, [popoverId, close, render]);

  const watchedChildren = isPopupShouldUpdateOnChildrenChange && children;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the popup's content is rendered again when these values change.
  useEffect(() => {
    if (!isShown.current || !ownsSharedPopup(popoverId)) return;
    ViewPopupService.update({ id: POPUP_ID, content: render() });
  }, [watchedChildren, popoverId, render]);
  return null;
}

interface PopoverPopupViewProps {
  title?: ReactNode;
  hasPopupViewPaddings?: boolean;
  /** Closes the popup, which sets this prop itself. */
  close?: () => void;
  children?: ReactNode;
}

/** The popup that holds a popover's content when there is no room beside the anchor. */
function PopoverPopupView({
  title = '',
  hasPopupViewPaddings = false,
  close,
  children,
}: PopoverPopupViewProps) {
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.AUTO} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body noPaddings={!hasPopupViewPaddings}>
        <div className="c-popover-popup">{children}</div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton primary label={localize('actions.cancel')} onClick={() => close?.()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

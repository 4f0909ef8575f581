import { useEffect, useLayoutEffect } from 'react';
import { focusFirstFocusableItemInContainer } from '../../core/dom/domUtils';
import { MENU_STATE_EVENTS, MenuStateService } from '../../core/navigation/MenuStateService';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useOutSideMobileCLick } from '../../core/react/hooks/outsideClickHooks';
import { openLayer } from '../popups/stack/layers';
import { isFocusWaiting } from '../popups/stack/PopupFocus';

interface PanelHandlers {
  onEscape: () => void;
  /** Called for a click beside the panel, but only in windows as narrow as a phone's. */
  onOutsidePress: () => void;
  onMenuOpen: () => void;
}

/** Handles a panel's focus, keys and outside clicks, unless the panel is hidden or slides out. */
export function usePanelInUse({ onEscape, onOutsidePress, onMenuOpen }: PanelHandlers) {
  const { ref } = useOutSideMobileCLick(() => {
    if (isInUse()) onOutsidePress();
  });
  const isInUse = () => Boolean(ref.current) && !ref.current?.closest('[inert]');

  useLayoutEffect(() => {
    // Focuses the panel, unless the user has moved the focus elsewhere while it was loading.
    if (isFocusWaiting()) focusFirstFocusableItemInContainer(ref.current);
  }, [ref]);

  const closeByKey = useEvent(onEscape);
  useEffect(
    () => openLayer({ element: ref.current, onEscape: closeByKey, isBesidePage: true }),
    [ref, closeByKey],
  );

  const followMenu = useEvent((isOpened: boolean) => {
    if (isOpened && isInUse()) onMenuOpen();
  });
  useEffect(() => {
    const { MENU_OPEN_STATE_CHANGE } = MENU_STATE_EVENTS;
    MenuStateService.subscribe(MENU_OPEN_STATE_CHANGE, followMenu);
    return () => void MenuStateService.unsubscribe(MENU_OPEN_STATE_CHANGE, followMenu);
  }, [followMenu]);
  return ref;
}

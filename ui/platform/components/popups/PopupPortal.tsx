import type { ReactElement } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { CompactOn } from '../density/Density';
import { useIsCompact } from '../density/useDensity';
import type { CloseRecord } from './stack/popupConstants';
import { usePortalLife } from './usePortalLife';
import { type ViewPopupOptions, ViewPopupService } from './ViewPopupService';

export interface PopupPortalProps extends Omit<ViewPopupOptions, 'componentElement' | 'baseId'> {
  isOpened?: boolean;
  /** Called when the popup has closed while `isOpened` is still set. */
  onClose?: () => void;
  children: ReactElement;
}

/** Shows its child as a popup for as long as `isOpened` is set, and renders nothing in its own place. */
export function PopupPortal({
  id,
  isOpened = false,
  onClose,
  children,
  ...options
}: PopupPortalProps) {
  const content = useIsCompact() ? <CompactOn>{children}</CompactOn> : children;
  const onAfterClose = useEvent((record: CloseRecord) => {
    options.onAfterClose?.(record);
    if (isOpened) onClose?.();
  });
  usePortalLife({
    isOpened,
    content,
    id,
    open: (ownId) =>
      ViewPopupService.openPopup({
        ...options,
        id: ownId,
        componentElement: content,
        onAfterClose,
      }),
  });
  return null;
}

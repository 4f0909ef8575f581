import type { ReactElement } from 'react';
import { ViewPopupService } from '../../popups/ViewPopupService';

const ID = 'popover_popup';

interface Owner {
  popoverId: string;
  /** Called when the popup has closed, or shows another popover's content. */
  onClose: () => void;
}
let owner: Owner | undefined;

/** All popovers without room beside their anchors share one popup. */
export function showInSharedPopup(componentElement: ReactElement, newOwner: Owner) {
  const replaced = owner;
  owner = newOwner;
  if (replaced?.popoverId !== newOwner.popoverId) replaced?.onClose();
  ViewPopupService.showPopup({
    id: ID,
    componentElement,
    onAfterClose: () => {
      if (owner !== newOwner) return;
      owner = undefined;
      newOwner.onClose();
    },
  });
}

export function updateSharedPopup(popoverId: string, content: ReactElement) {
  if (ownsSharedPopup(popoverId)) ViewPopupService.update({ id: ID, content });
}

export function closeSharedPopup(popoverId: string) {
  if (ownsSharedPopup(popoverId)) ViewPopupService.close(ID);
}

export const ownsSharedPopup = (popoverId: string) => owner?.popoverId === popoverId;

/** A popover whose content the popup shows. */
interface Owner {
  popoverId: string;
  closePopup: () => void;
  /** Called when the popup has closed, or shows another popover's content. */
  onClose: () => void;
}
let owner: Owner | undefined;

/** All popovers without room beside their anchors share one popup. */
export function takeSharedPopup(newOwner: Owner) {
  const replaced = owner;
  owner = newOwner;
  if (replaced?.popoverId !== newOwner.popoverId) replaced?.onClose();
}

/** The popup has closed. */
export function leaveSharedPopup(leaving: Owner) {
  if (owner !== leaving) return;
  owner = undefined;
  leaving.onClose();
}

export function closeSharedPopup(popoverId: string) {
  if (ownsSharedPopup(popoverId)) owner?.closePopup();
}

export const ownsSharedPopup = (popoverId: string) => owner?.popoverId === popoverId;

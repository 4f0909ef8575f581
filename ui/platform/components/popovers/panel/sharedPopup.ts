/** A popover that is shown as a popup, for lack of room. All such popovers share a single popup. */
interface Owner {
  popoverId: string;
  closePopup: () => void;
  /** Called when the popup that popovers share has closed, or shows another popover's content. */
  onClose: () => void;
}
let owner: Owner | undefined;

/** Takes over the popup that all popovers without room beside their anchors share. */
export function takeSharedPopup(newOwner: Owner) {
  const replaced = owner;
  owner = newOwner;
  if (replaced?.popoverId !== newOwner.popoverId) replaced?.onClose();
}

/** Once the popup that popovers share has closed, notifies the popover whose content it showed. */
export function leaveSharedPopup(leaving: Owner) {
  if (owner !== leaving) return;
  owner = undefined;
  leaving.onClose();
}

export function closeSharedPopup(popoverId: string) {
  if (ownsSharedPopup(popoverId)) owner?.closePopup();
}

export const ownsSharedPopup = (popoverId: string) => owner?.popoverId === popoverId;

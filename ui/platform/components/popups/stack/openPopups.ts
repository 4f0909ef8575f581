import { DirtyStateService } from '../../../core/unsavedChanges/DirtyStateService';
import { DIRTY_CHECK_REJECTION } from '../../../core/unsavedChanges/LeaveGuard';
import type { GenericPopup } from './GenericPopup';
import { POPUP_CLOSE_REASON } from './popupConstants';

/** What pages ask of popups while none has been opened, and their code may not have been loaded. */
export const openPopups = {
  /** From the lowest to the highest, hidden ones included. The first popup puts the stack here. */
  list: (): GenericPopup[] => [],
};

/** Whether a popup other than a modal dialog is seen. */
export const isPopupVisible = () =>
  openPopups.list().some(({ isVisible, isModal }) => isVisible && !isModal);

interface LeaveOptions {
  isSkipDirtyCheck?: boolean;
  /** The page stays for now, and its popups with it. */
  isOnlyAsked?: boolean;
}

/**
 * Takes a page away with its popups. First all are asked: the popups, the top one first, then the page
 * itself. When one stays, all do, and this rejects with `DIRTY_CHECK_REJECTION`.
 */
export async function goWithPage<Result>(
  unload: () => Promise<Result>,
  { isSkipDirtyCheck = false, isOnlyAsked = false }: LeaveOptions = {},
) {
  const popups = listPopupsOfPage();
  try {
    for (const popup of popups) {
      if (!isSkipDirtyCheck && !(await popup.mayGiveWay())) throw DIRTY_CHECK_REJECTION;
      popup.hasAgreed = true;
    }
    const result = await DirtyStateService.judgeBy(DirtyStateService.pageScope, unload);
    if (!isOnlyAsked) closeWithPage();
    return result;
  } finally {
    for (const popup of popups) popup.hasAgreed = false;
  }
}

/** Also closes those that open because another closes. */
function closeWithPage() {
  // One that opens itself anew each time must not hold the page for ever.
  for (let round = 0; round < 10; round += 1) {
    for (const popup of listPopupsOfPage()) {
      try {
        popup.close({ closeReason: POPUP_CLOSE_REASON.FORCED });
      } catch (error) {
        reportError(error);
      }
    }
  }
}

/** The top one first; without those of the global panel, which outlasts the page. */
function listPopupsOfPage() {
  const popups = openPopups.list().reverse();
  return popups.filter(({ isInGlobalPanel, isProgress }) => !isInGlobalPanel && !isProgress);
}

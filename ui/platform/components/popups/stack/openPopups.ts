import { DirtyStateService } from '../../../core/unsavedChanges/DirtyStateService';
import { DIRTY_CHECK_REJECTION } from '../../../core/unsavedChanges/LeaveGuard';
import type { GenericPopup } from './GenericPopup';
import { POPUP_CLOSE_REASON } from './popupConstants';

/** The open popups, for pages that may need them before the code of popups is loaded. */
export const openPopups = {
  /** All popups from the lowest to the highest, hidden ones included. `PopupStack` replaces this function. */
  list: (): GenericPopup[] => [],
};

/** Whether a popup other than a modal dialog is visible. */
export const isPopupVisible = () =>
  openPopups.list().some(({ isVisible, isModal }) => isVisible && !isModal);

interface LeaveOptions {
  isSkipDirtyCheck?: boolean;
  /** Whether the page and its popups are only asked whether they can close, and stay open. */
  isOnlyAsked?: boolean;
}

/**
 * Closes a page together with its popups. First the popups are asked, from the top one down, then the page
 * itself. If any of them refuses, all stay open, and the promise rejects with `DIRTY_CHECK_REJECTION`.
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

/** Closes the page's popups, also those that open because another one closes. */
function closeWithPage() {
  // The limit stops popups that open again each time they close.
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

/** The page's popups from the top one down, without those that outlast the page. */
function listPopupsOfPage() {
  const popups = openPopups.list().reverse();
  return popups.filter(({ isInGlobalPanel, isProgress }) => !isInGlobalPanel && !isProgress);
}

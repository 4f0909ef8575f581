import { DirtyStateService } from './DirtyStateService';
import { ExternalLeaveMode } from './ExternalLeaveMode';

let isAgreed = false;

/** A reload or a closed tab takes unsaved entries along. Browsers ask about that in words of their own. */
export function guardExit() {
  window.addEventListener('beforeunload', (event) => {
    if (isAgreed || !DirtyStateService.mayLoseChanges) return;
    if (!ExternalLeaveMode.isHandledExternally()) event.preventDefault();
  });
}

/** The page goes because the user wants it or has been asked, so nobody asks again. */
export function agreeToExit() {
  isAgreed = true;
}

import { DirtyStateService } from './DirtyStateService';
import { ExternalLeaveMode } from './ExternalLeaveMode';

let isAgreed = false;

/** Makes the browser ask, in its own words, before a reload or a closed tab loses unsaved changes. */
export function guardExit() {
  window.addEventListener('beforeunload', (event) => {
    if (isAgreed || !DirtyStateService.mayLoseChanges) return;
    if (!ExternalLeaveMode.isHandledExternally()) event.preventDefault();
  });
}

/** Prevents the browser's question about unsaved changes, for users who have already decided to leave. */
export function agreeToExit() {
  isAgreed = true;
}

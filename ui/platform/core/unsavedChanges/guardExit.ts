import { DirtyStateService } from './DirtyStateService';
import { ExternalLeaveMode } from './ExternalLeaveMode';

let isAgreed = false;

/** Tell of entries that outlive their screen, and so are lost only with the page. */
export const keptEntries = new Set<() => boolean>();

const mayLoseEntries = () =>
  DirtyStateService.mayLoseChanges || [...keptEntries].some((hasAny) => hasAny());

/** A reload or a closed tab takes unsaved entries along. Browsers ask about that in words of their own. */
export function guardExit() {
  window.addEventListener('beforeunload', (event) => {
    if (isAgreed || !mayLoseEntries()) return;
    if (!ExternalLeaveMode.isHandledExternally()) event.preventDefault();
  });
}

/** The page goes because the user wants it or has been asked, so nobody asks again. */
export function agreeToExit() {
  isAgreed = true;
}

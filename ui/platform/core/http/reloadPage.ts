import { agreeToExit } from '../unsavedChanges/guardExit';

/** Reloads the outermost page; this one alone, when the outermost belongs to somebody else. */
export function reloadPage() {
  agreeToExit();
  try {
    (window.top ?? window).location.reload();
  } catch {
    location.reload();
  }
}

import type { SyntheticEvent } from 'react';

const CONTROLS =
  'a, button, input, select, textarea, label, summary, [tabindex], [contenteditable], [role="button"]';

/** Whether a click in a row is meant for the row, and not for a control in it. */
export function isForRow({ currentTarget, target }: SyntheticEvent) {
  // Ignores events of popups that were opened in the row, which React passes on, too.
  if (!(target instanceof Element) || !currentTarget.contains(target)) return false;
  const control = target.closest(CONTROLS);
  return !control || control.contains(currentTarget);
}

import type { SyntheticEvent } from 'react';

const CONTROLS =
  'a, button, input, select, textarea, label, summary, [tabindex], [contenteditable], [role="button"]';

/** Whether a press in a row is meant for the row: what lands on a control in it is that control's. */
export function isForRow({ currentTarget, target }: SyntheticEvent) {
  // What opens above the page passes its events on as well.
  if (!(target instanceof Element) || !currentTarget.contains(target)) return false;
  const control = target.closest(CONTROLS);
  return !control || control.contains(currentTarget);
}

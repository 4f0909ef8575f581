import { KEY_CODES } from '../../core/UiConstants';

/** What pages of the older site draw around their inputs, which they hide. */
const BOX = 'span.checkbox, span.radio';
const TICK = 'input[type="checkbox"], input[type="radio"]';

/** Makes the boxes in markup of the older site work with the keyboard and tell their state. */
export function serveClassicBoxes(root: HTMLElement) {
  root.addEventListener('keydown', pressBox);
  root.addEventListener('change', markBoxes);
}

function pressBox(event: KeyboardEvent) {
  const { target, keyCode } = event;
  // An input that has the focus itself needs no help.
  if (keyCode !== KEY_CODES.SPACE || !(target instanceof Element) || target.matches(TICK)) return;
  const box = target.closest(`${BOX}, span[data-checkbox]`);
  if (!box) return;
  event.preventDefault();
  for (const input of box.querySelectorAll<HTMLInputElement>(TICK)) input.click();
}

function markBoxes({ target }: Event) {
  if (!(target instanceof HTMLInputElement) || !target.matches(TICK)) return;
  const box = target.closest(BOX);
  if (!box) return;
  if (target.type === 'radio') {
    for (const other of document.getElementsByName(target.name)) {
      other.closest('span.radio')?.setAttribute('aria-checked', 'false');
    }
  }
  box.setAttribute('aria-checked', String(target.checked));
}

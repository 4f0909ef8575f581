import { KEY_CODES } from '../../core/UiConstants';

/** Elements that classic pages show around checkboxes and radio buttons, which are hidden themselves. */
const BOX = 'span.checkbox, span.radio';
const TICK = 'input[type="checkbox"], input[type="radio"]';

/** Makes checkboxes and radio buttons of classic pages accessible to the keyboard and screen readers. */
export function serveClassicBoxes(root: HTMLElement) {
  root.addEventListener('keydown', pressBox);
  root.addEventListener('change', markBoxes);
}

function pressBox(event: KeyboardEvent) {
  const { target, keyCode } = event;
  // Skips an input that has the focus, since the browser itself toggles it.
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

import { KEY_CODES } from '../../../core/UiConstants';

/** Something open above the page: a popup, side panel, popover or tooltip. */
interface Layer {
  /** The element of the popup, panel or popover. While the user works in it, it contains the focus. */
  element: Element | null | undefined;
  /** Called when the popup, panel or popover receives the Escape key, usually because it is the topmost. */
  onEscape(event: KeyboardEvent): void;
  /** Whether the layer, such as a popup, ignores the Escape key while the focus is elsewhere on the page. */
  isForOwnKeysOnly?: boolean;
  /**
   * Whether the layer is a side panel, beside which the page stays usable. The panel also ignores the Escape
   * key while nothing has the focus, and takes the key from the page only if it covers the focused element.
   */
  isBesidePage?: boolean;
}

const layers: Layer[] = [];
let receiver: Layer | undefined;

/**
 * Registers a popup, panel or popover as the topmost, and returns the function that removes it. One press of
 * Escape reaches only one of them, so that none needs its own listener for the Escape key.
 */
export function openLayer(layer: Layer) {
  if (!layers.length) listen();
  layers.push(layer);
  return () => {
    const index = layers.indexOf(layer);
    if (index < 0) return;
    layers.splice(index, 1);
    if (!layers.length) stopListening();
  };
}

function listen() {
  window.addEventListener('keydown', chooseReceiver, { capture: true });
  window.addEventListener('keydown', tellReceiver);
}

function stopListening() {
  window.removeEventListener('keydown', chooseReceiver, { capture: true });
  window.removeEventListener('keydown', tellReceiver);
}

/** Decides which popup or panel gets the Escape key before other listeners run, which may close some. */
function chooseReceiver(event: KeyboardEvent) {
  const isEscape = event.keyCode === KEY_CODES.ESCAPE || event.key === 'Escape';
  // Ignores a held Escape key, which closes only one layer, and Escape in an input method.
  receiver = isEscape && !event.repeat && !event.isComposing ? findReceiver(event) : undefined;
}

/** Passes the Escape key to the chosen popup or panel, unless a field or list has already used the key. */
function tellReceiver(event: KeyboardEvent) {
  const layer = receiver;
  receiver = undefined;
  if (!layer || event.defaultPrevented || !layers.includes(layer)) return;
  event.preventDefault();
  layer.onEscape(event);
}

function findReceiver({ target }: KeyboardEvent) {
  const holder = layers.findLastIndex(({ element }) => element?.contains(target as Node));
  const isFocusLost = target === document.body || target === document.documentElement;
  return layers.findLast(
    (layer, index) =>
      index === holder ||
      (index > holder &&
        (layer.isBesidePage
          ? !isFocusLost && isCovered(target, layer)
          : !layer.isForOwnKeysOnly || isFocusLost)),
  );
}

function isCovered(target: EventTarget | null, { element }: Layer) {
  if (!(target instanceof Element)) return false;
  const { x, y, width, height } = target.getBoundingClientRect();
  const top = document.elementFromPoint(x + width / 2, y + height / 2);
  return Boolean(top && element?.contains(top));
}

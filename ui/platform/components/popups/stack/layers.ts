import { KEY_CODES } from '../../../core/UiConstants';

/** Something open above the page: a popup, side panel, popover or tooltip. */
interface Layer {
  /** The element that contains the layer, and the focus while the user works in the layer. */
  element: Element | null | undefined;
  /** Called when the layer receives the Escape key, usually because it is the topmost open layer. */
  onEscape(event: KeyboardEvent): void;
  /** Whether the layer ignores the Escape key while the focus is elsewhere, as popups do. */
  isForOwnKeysOnly?: boolean;
  /**
   * Whether the layer stands beside the page. It also ignores the Escape key while nothing has the focus, and
   * takes the key from the page only if it covers the focused element.
   */
  isBesidePage?: boolean;
}

const layers: Layer[] = [];
let receiver: Layer | undefined;

/**
 * Puts a layer on top of those that are open, and returns the function that takes it away. One press
 * of Escape reaches exactly one layer, so layers need no key listener of their own for it.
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

/** Decides which layer gets the Escape key before other listeners run, which may close layers. */
function chooseReceiver(event: KeyboardEvent) {
  const isEscape = event.keyCode === KEY_CODES.ESCAPE || event.key === 'Escape';
  // Ignores a held Escape key, which closes only one layer, and Escape in an input method.
  receiver = isEscape && !event.repeat && !event.isComposing ? findReceiver(event) : undefined;
}

/** Passes the Escape key to the chosen layer, unless a field or list has already used the key. */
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

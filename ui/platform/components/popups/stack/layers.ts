import { KEY_CODES } from '../../../core/UiConstants';

/** Something open above the page: a popup, side panel, popover or tooltip. */
interface Layer {
  /** What it is drawn in; it tells which layer holds the focus. */
  element: Element | null | undefined;
  /** Called for the Escape key when this is the innermost open layer. */
  onEscape(event: KeyboardEvent): void;
  /** A popup leaves the key alone while another place holds the focus; a popover takes it there too. */
  isForOwnKeysOnly?: boolean;
  /**
   * Nor does it take the key while nothing has the focus: what lies beside the page isn't in its way, unless it
   * covers what has the focus.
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

/** Before anyone acts on the key: a layer that closes by itself must not hand it on to the next. */
function chooseReceiver(event: KeyboardEvent) {
  const isEscape = event.keyCode === KEY_CODES.ESCAPE || event.key === 'Escape';
  // A held key closes one layer only. While an input method is composing, the key is its own.
  receiver = isEscape && !event.repeat && !event.isComposing ? findReceiver(event) : undefined;
}

/** After everyone else: a field or list that used the key has prevented its default action. */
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

const REVEAL = 'reveal';

/** In frames: how long an owner may take to draw what was folded. */
const PATIENCE = 30;

export const isShown = (element: Element) => element.getClientRects().length > 0;

/** Has whatever folds a hidden element away open, and tells whether the element is shown then. */
export async function reveal(element: Element) {
  const isHeard = !element.dispatchEvent(new Event(REVEAL, { bubbles: true, cancelable: true }));
  for (let frame = 0; isHeard && frame < PATIENCE && !isShown(element); frame++) {
    await new Promise(requestAnimationFrame);
  }
  return isShown(element);
}

/** Lets a container open what it has folded round an element; returns what ends that. */
export function onReveal(container: Element, open: (element: Element) => void) {
  const handle = (event: Event) => {
    if (!(event.target instanceof Element)) return;
    event.preventDefault();
    open(event.target);
  };
  container.addEventListener(REVEAL, handle);
  return () => container.removeEventListener(REVEAL, handle);
}

const REVEAL = 'reveal';

/** How many animation frames `reveal` waits for the expanded content to be rendered. */
const PATIENCE = 30;

export const isShown = (element: Element) => element.getClientRects().length > 0;

/** Has the containers of a hidden element expand, and resolves with whether the element is visible then. */
export async function reveal(element: Element) {
  const isHeard = !element.dispatchEvent(new Event(REVEAL, { bubbles: true, cancelable: true }));
  for (let frame = 0; isHeard && frame < PATIENCE && !isShown(element); frame++) {
    await new Promise(requestAnimationFrame);
  }
  return isShown(element);
}

/** Calls `open` for a hidden element that the container should reveal. Returns how to unsubscribe. */
export function onReveal(container: Element, open: (element: Element) => void) {
  const handle = (event: Event) => {
    if (!(event.target instanceof Element)) return;
    event.preventDefault();
    open(event.target);
  };
  container.addEventListener(REVEAL, handle);
  return () => container.removeEventListener(REVEAL, handle);
}

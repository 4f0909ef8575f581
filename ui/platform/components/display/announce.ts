/** The delay before a text is announced, in ms. Screen readers need it to notice the live region. */
const PAUSE = 100;

let region: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Announces a text to screen readers. If several texts follow at once, only the last one is read. */
export function announce(text: string) {
  region ??= createRegion();
  region.textContent = '';
  clearTimeout(timer);
  timer = setTimeout(() => region?.replaceChildren(text), PAUSE);
}

function createRegion() {
  const element = document.createElement('div');
  element.className = 'u-visually-hidden';
  element.ariaLive = 'polite';
  document.body.append(element);
  return element;
}

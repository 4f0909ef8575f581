/** Screen readers tell only of changes in a part that they know already. */
const PAUSE = 100;

let region: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Says to who hears the page what others see: of several texts at once, the last. */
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

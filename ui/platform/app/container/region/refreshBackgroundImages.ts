/** Web views of iPhones forget background images that are drawn while the splash screen is up. */
export function refreshBackgroundImages() {
  for (const element of document.querySelectorAll<HTMLElement>('[data-fix-image]'))
    refresh(element);
}

function refresh(element: HTMLElement) {
  const { backgroundImage } = getComputedStyle(element);
  const address = /^url\(["']?(.*?)["']?\)$/.exec(backgroundImage)?.[1];
  if (!address) return;
  element.style.backgroundImage = 'url()';
  const image = new Image();
  image.onload = () => {
    element.style.backgroundImage = backgroundImage;
  };
  image.onerror = () => console.error('The background image could not be loaded', address);
  image.src = address;
}

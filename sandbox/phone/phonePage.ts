import { useSyncExternalStore } from 'react';
import { PHONE_WINDOW } from './simulator/isOnPhone';

const getPhoneWindow = () =>
  document.querySelector<HTMLIFrameElement>(`iframe[name="${PHONE_WINDOW}"]`)?.contentWindow;

/** Restarts the app, as if the user had closed and opened it. */
export const restartApp = () => getPhoneWindow()?.location.replace('/app/');

/** Reads a value from the page in the simulated phone's iframe, again every 300 ms. */
export function usePhonePage<T extends string | undefined>(read: (page: Document) => T) {
  return useSyncExternalStore(watch, () => {
    const page = getPhoneWindow()?.document;
    return page?.body ? read(page) : undefined;
  });
}

function watch(onChange: () => void) {
  const timer = setInterval(onChange, 300);
  return () => clearInterval(timer);
}

/** The app's start page writes the state of the connection on its root element. */
export const readConnection = (page: Document) => page.documentElement.dataset.connection;

let topColor = 'rgb(255, 255, 255)';

/** The colour at the upper edge of the app's page, which the phone's status bar continues. */
export function readTopColor(page: Document) {
  topColor = findTopColor(page) ?? topColor;
  return topColor;
}

function findTopColor(page: Document) {
  const layers: string[] = [];
  for (const element of page.elementsFromPoint(page.documentElement.clientWidth / 2, 1)) {
    // An element with a shadow root is a simulated native dialog, which hides the colour of the page.
    if (element.shadowRoot) return undefined;
    const { backgroundColor, backgroundImage } = getComputedStyle(element);
    const colors = `${backgroundImage} ${backgroundColor}`.match(/rgba?\([^)]+\)/g) ?? [];
    const color = colors.find((candidate) => !candidate.endsWith(', 0)'));
    if (color) layers.push(color);
    if (color?.startsWith('rgb(')) break;
  }
  return layers.length ? layers.reduceRight(blend) : undefined;
}

/** The colour that shows where `top`, which may be translucent, lies over `below`. */
function blend(below: string, top: string) {
  const [base, [red = 0, green = 0, blue = 0, alpha = 1]] = [readColor(below), readColor(top)];
  const mixed = [red, green, blue].map((part, index) =>
    Math.round(part * alpha + (base[index] ?? 0) * (1 - alpha)),
  );
  return `rgb(${mixed.join(', ')})`;
}

const readColor = (color: string) => color.match(/[\d.]+/g)?.map(Number) ?? [];

export function isDark(color: string) {
  const [red = 0, green = 0, blue = 0] = readColor(color);
  return red * 0.3 + green * 0.59 + blue * 0.11 < 140;
}

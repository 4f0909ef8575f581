/** The `window.name` that marks a window as a phone, also after it has opened another page. */
export const PHONE_WINDOW = 'phone';

/** The app's page marks its window as a phone, until the user types another address. */
export function isOnPhone() {
  if (location.pathname.startsWith('/app/')) window.name = PHONE_WINDOW;
  else if (!document.referrer) window.name = '';
  return window.name === PHONE_WINDOW;
}

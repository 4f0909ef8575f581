/** The name of a window that is a phone, which it keeps from page to page. */
export const PHONE_WINDOW = 'phone';

/** The app's own page makes its window a phone, which it stays until someone types an address. */
export function isOnPhone() {
  if (location.pathname.startsWith('/app/')) window.name = PHONE_WINDOW;
  else if (!document.referrer) window.name = '';
  return window.name === PHONE_WINDOW;
}

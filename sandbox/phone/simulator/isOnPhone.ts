/** The `window.name` that marks a window as a phone, also after it has opened another page. */
export const PHONE_WINDOW = 'phone';

/** Whether the window is the simulated phone: from opening `/app/` until the user types an address. */
export function isOnPhone() {
  if (location.pathname.startsWith('/app/')) window.name = PHONE_WINDOW;
  else if (!document.referrer) window.name = '';
  return window.name === PHONE_WINDOW;
}

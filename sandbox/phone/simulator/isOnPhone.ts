/** The `window.name` that marks a window as a phone, also after it has opened another page. */
export const PHONE_WINDOW = 'phone';

/** Whether this is the simulated phone. The app's page marks the window until an address is typed. */
export function isOnPhone() {
  if (location.pathname.startsWith('/app/')) window.name = PHONE_WINDOW;
  else if (!document.referrer) window.name = '';
  return window.name === PHONE_WINDOW;
}

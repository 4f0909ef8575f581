import { type SyntheticEvent, useSyncExternalStore } from 'react';
import { isDark, readTopColor, usePhonePage } from './phonePage';
import { PHONE_WINDOW } from './simulator/isOnPhone';
import { usePhoneSettings } from './usePhoneSettings';

/** The size of the phone with its frame, and the margins around it, in px. */
const WIDTH = 414;
const HEIGHT = 868;
const MARGIN = { x: 32, y: 48 };

/** A phone with the app's start page in it, as large as the window allows. */
export function Phone() {
  const color = usePhonePage(readTopColor) ?? 'rgb(255, 255, 255)';
  const scale = useSyncExternalStore(watchSize, getScale);
  const size = {
    '--phone-width': `${WIDTH * scale}px`,
    '--phone-height': `${HEIGHT * scale}px`,
    '--phone-scale': scale,
  };
  return (
    <div className="phone" style={size}>
      <div className="phone__body" style={{ backgroundColor: color }}>
        <StatusBar color={color} />
        <iframe
          className="phone__page"
          name={PHONE_WINDOW}
          title="The app on the phone"
          src="/app/"
          onLoad={focusFirstField}
        />
      </div>
    </div>
  );
}

/**
 * Focuses the field with the attribute `autofocus`, as the phone's web view does. Browsers ignore the
 * attribute in an iframe that the user is working in.
 */
function focusFirstField({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) {
  const page = currentTarget.contentDocument;
  if (document.activeElement !== currentTarget || page?.activeElement !== page?.body) return;
  page?.querySelector<HTMLElement>('[autofocus]')?.focus();
}

function StatusBar({ color }: { color: string }) {
  const { isConnected } = usePhoneSettings();
  const time = useSyncExternalStore(watchClock, getTime);
  return (
    <div
      className={isDark(color) ? 'phone__bar phone__bar--dark' : 'phone__bar'}
      aria-hidden="true"
    >
      <time>{time}</time>
      <span className="phone__icons">
        <i className={isConnected ? 'phone__wifi' : 'phone__wifi phone__wifi--off'} />
        <i className="phone__battery" />
      </span>
    </div>
  );
}

const getTime = () =>
  new Date().toLocaleTimeString('en-GB', { hour: 'numeric', minute: '2-digit' });

function watchClock(onChange: () => void) {
  const timer = setInterval(onChange, 1000);
  return () => clearInterval(timer);
}

const getScale = () =>
  Math.min(1, (innerWidth - MARGIN.x) / WIDTH, (innerHeight - MARGIN.y) / HEIGHT);

function watchSize(onChange: () => void) {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
}

import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useState } from 'react';
import './texts';

/** The id of the title, which names the dialog with the countdown. */
export const EXPIRATION_LABEL_ID = 'expiration-modal-countdown';
const LAST_SECONDS = 10;
const ANNOUNCE_EVERY = 5;

interface ExpirationModalTitleProps {
  expirationSeconds: number;
  onExpire?: () => void;
  title?: ReactNode;
}

/** A title with the seconds that are left; screen readers read every fifth, and each of the last ten. */
export function ExpirationModalTitle({
  expirationSeconds,
  onExpire,
  title,
}: ExpirationModalTitleProps) {
  const [left, setLeft] = useState(expirationSeconds);
  const [announced, setAnnounced] = useState(expirationSeconds);
  if (left <= Math.max(LAST_SECONDS, announced - ANNOUNCE_EVERY) && left !== announced) {
    setAnnounced(left);
  }

  useEffect(() => {
    // Measured by the clock, since browsers slow down the timers of pages in the background.
    const end = Date.now() + expirationSeconds * 1000;
    setLeft(expirationSeconds);
    setAnnounced(expirationSeconds);
    const timer = setInterval(() => {
      const seconds = Math.round((end - Date.now()) / 1000);
      setLeft(Math.max(0, seconds));
      if (seconds >= 0) return;
      clearInterval(timer);
      onExpire?.();
    }, 1000);
    return () => clearInterval(timer);
  }, [expirationSeconds, onExpire]);

  return (
    <>
      <div className="countdown" aria-hidden="true">
        <div className="number-circle">
          <span className="seconds">{left}</span>
        </div>
        <div className="content" id={EXPIRATION_LABEL_ID}>
          {title}
        </div>
      </div>
      <div
        className="c-live-region u-visually-hidden"
        aria-live={left <= LAST_SECONDS ? 'assertive' : 'polite'}
        aria-atomic="true"
        role="timer"
      >
        {describe(announced)}
      </div>
    </>
  );
}

function describe(seconds: number) {
  if (seconds === 0) return localize('modals.timeHasExpired');
  const key = seconds === 1 ? 'modals.secondUntilSignOut' : 'modals.secondsUntilSignOut';
  return `${seconds} ${localize(key, [seconds])}`;
}

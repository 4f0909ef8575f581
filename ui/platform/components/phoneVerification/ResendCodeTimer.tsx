import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { InlineButton } from '../buttons/InlineButton';
import './texts';

interface ResendCodeTimerProps {
  timeSecLimit?: number;
  onResendButtonClick: () => void;
}

/** Offers to send another code, once the one before has had its time. */
export function ResendCodeTimer({ timeSecLimit = 30, onResendButtonClick }: ResendCodeTimerProps) {
  const [start, setStart] = useState(Date.now);
  const [left, setLeft] = useState(timeSecLimit);
  const isWaiting = left > 0;

  useEffect(() => {
    if (!isWaiting) return undefined;
    // By the clock, since the browser slows the timers of pages in the background down.
    const count = () => setLeft(timeSecLimit - Math.round((Date.now() - start) / 1000));
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [isWaiting, start, timeSecLimit]);

  if (isWaiting) {
    return <p>{localize('core.resendingNewCodeWillBeAvailableIn', { SECONDS: left })}</p>;
  }
  const resend = () => {
    setStart(Date.now());
    setLeft(timeSecLimit);
    onResendButtonClick();
  };
  return (
    <p>
      {localize('core.needNewCode')}
      {'\u00a0'}
      <InlineButton onClick={resend}>{localize('core.resendCode')}</InlineButton>
    </p>
  );
}
ResendCodeTimer.displayName = 'ResendCodeTimer';

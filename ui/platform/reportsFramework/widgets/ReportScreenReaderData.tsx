import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import './texts';

interface ReportScreenReaderDataProps {
  /** The name of the view on the screen. */
  reportViewLabel?: string;
  /** What has become of a column. A new record is read out, whatever it says. */
  columnOperationMessage?: { text: string };
}

/** In ms. A text that is there again after a while is read again. */
const PAUSE = 1000;

/** Tells those who can't see a report what has changed in it. */
export function ReportScreenReaderData({
  reportViewLabel,
  columnOperationMessage,
}: ReportScreenReaderDataProps) {
  const [operation, setOperation] = useState('');
  useEffect(() => {
    setOperation('');
    const timer = setTimeout(() => setOperation(columnOperationMessage?.text ?? ''), PAUSE);
    return () => clearTimeout(timer);
  }, [columnOperationMessage]);
  const view = reportViewLabel && localize('reports.liveMessages.currentView', [reportViewLabel]);
  return [view, operation].map((text, place) => (
    <div
      key={place}
      className="c-live-region u-visually-hidden"
      aria-live="polite"
      aria-atomic="true"
    >
      {text}
    </div>
  ));
}

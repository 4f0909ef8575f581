import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import './texts';

interface ReportScreenReaderDataProps {
  reportViewLabel?: string;
  /** What has happened to a column. A new object is read out, even if its text is the same. */
  columnOperationMessage?: { text: string };
}

/** In ms. Screen readers read the same text again only if it was gone for a while. */
const PAUSE = 1000;

/** Tells users of screen readers what has changed in a report. */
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

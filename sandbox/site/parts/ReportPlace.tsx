import { Event, emitter } from '@tovu/runtime';
import { type ReactNode, useState } from 'react';
import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { WaitingReport } from './WaitingReport';
import './ReportPlace.css';

/** How many reports have become ready to be shown. */
const shownReports = new ObservableValue(0);
let isListening = false;

/** Listeners for ready reports are never removed, so all reports share a single listener. */
function listenToReports() {
  if (!isListening) {
    isListening = true;
    emitter.on(Event.HideContentSkeletonByView, () => shownReports.next(shownReports.value + 1));
  }
  return shownReports;
}

interface ReportPlaceProps {
  /** The placeholder until the report is ready. By default, it has the shape of a whole page. */
  skeleton?: ReactNode;
  children: ReactNode;
}

/** Shows a placeholder until the report in it is ready. */
export function ReportPlace({ skeleton = <WaitingReport />, children }: ReportPlaceProps) {
  const count = useObservableValue(listenToReports());
  const [countBefore] = useState(count);
  const isWaiting = count === countBefore;
  return (
    <div className="site-report-place">
      {isWaiting && skeleton}
      <div className={isWaiting ? 'm-waiting' : undefined}>{children}</div>
    </div>
  );
}

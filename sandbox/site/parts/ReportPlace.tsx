import { Event, emitter } from '@tovu/runtime';
import { type ReactNode, useState } from 'react';
import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { WaitingReport } from './WaitingReport';
import './ReportPlace.css';

/** How many reports there have been to see. */
const shownReports = new ObservableValue(0);
let isListening = false;

/** What is heard is heard for ever, so one listener serves all places. */
function listenToReports() {
  if (!isListening) {
    isListening = true;
    emitter.on(Event.HideContentSkeletonByView, () => shownReports.next(shownReports.value + 1));
  }
  return shownReports;
}

interface ReportPlaceProps {
  /** Has the shape of what comes; that of a page when there is none. */
  skeleton?: ReactNode;
  children: ReactNode;
}

/** The place of a report. It has the shape of one until there is something to see. */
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

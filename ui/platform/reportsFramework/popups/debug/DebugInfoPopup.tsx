/*
 * Shows the technical details of one report as lines of label and value. `DebugPopup` loads the
 * details and handles waiting and failure, while this component only supplies the request and the
 * lines.
 */
import { localize } from '@tovu/i18n';
import { useCallback } from 'react';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { DebugPopup } from './DebugPopup';
import { type ReportDebugInfo, ReportDebugService } from './ReportDebugService';
import './texts';

/**
 * The order here is the order on screen. A field that the service leaves out still gets its line,
 * with an empty value.
 */
const LINES: [label: string, field: keyof ReportDebugInfo][] = [
  ['reports.dbPoolUsed', 'database_pool'],
  ['reports.reportId', 'report_id'],
  ['reports.reportLocation', 'report_uri'],
  ['reports.timeoutSettingUsed', 'max_connection_hold_time_sec'],
  ['reports.backendType', 'backend_type'],
];

export function DebugInfoPopup({ reportId, close }: ShownInPopup & { reportId: string }) {
  // Memoized because a new function on each render would make `DebugPopup` load again.
  const load = useCallback(() => ReportDebugService.getDebugInfo(reportId), [reportId]);
  return (
    <DebugPopup title={localize('core.info')} width="small" load={load} close={close}>
      {(info) =>
        LINES.map(([label, field]) => (
          <div key={field} className="text-list-item--line c-debug-info-popup__line">
            <span className="label">{localize(label)}</span>
            <span className="data">{info?.[field] ?? ''}</span>
          </div>
        ))
      }
    </DebugPopup>
  );
}

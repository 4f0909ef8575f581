/*
 * Shows the database queries of one view, each in a preformatted block. The request goes through
 * `DebugPopup`, which calls the children with the answer once loading succeeds.
 */
import { localize } from '@tovu/i18n';
import { useCallback } from 'react';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { DebugPopup } from './DebugPopup';
import { ReportDebugService } from './ReportDebugService';
import './texts';

interface DebugSqlQueryPopupProps extends ShownInPopup {
  reportId: string;
  /** The view whose database queries are shown. */
  settingsId: number;
}

export function DebugSqlQueryPopup({ reportId, settingsId, close }: DebugSqlQueryPopupProps) {
  // Changes only with the report or view, which is when the queries have to be loaded again.
  const load = useCallback(
    () => ReportDebugService.getDebugSqlQuery(reportId, settingsId),
    [reportId, settingsId],
  );
  // An answer without a list leaves the body empty, and a query without `sql` gives an empty
  // block.
  return (
    <DebugPopup title={localize('reports.sqlQuery')} width="xwide" load={load} close={close}>
      {(queries) =>
        (queries ?? []).map(({ sql = '' }, index) => (
          <div key={index} className="c-debug-sql-query-popup__item">
            <pre>
              <code>{sql}</code>
            </pre>
          </div>
        ))
      }
    </DebugPopup>
  );
}

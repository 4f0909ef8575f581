/*
 * Renders the table row with the button for the column totals, and the side panel that it opens.
 * The panel's frame appears at once, while the table inside is fetched when first needed, with a
 * spinner until then and a failure message if loading fails.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import { PartFailure } from '../../../components/messages/PartFailure';
import { SidePanel } from '../../../components/popups/SidePanel';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { fillRow } from '../../../components/table/longTable/cellProps';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportColumn, ReportTotalsRow } from '../../model/reportRecords';
import './texts';
import '../../../components/buttons/texts';

/** Loaded on demand, since the totals use another table component than the report. */
const TotalsTable = onDemand(
  async () => (await loadPart(import('./TotalsTable'))).TotalsTable,
  () => <Spinner />,
  PartFailure,
);

/**
 * TotalsRow is memoized, so new totals or columns must come as new arrays to be noticed.
 */
interface TotalsRowProps {
  totals: readonly ReportTotalsRow[];
  visibleColumns: readonly ReportColumn[];
}

/** Opens a side panel with the totals of all columns, for which a row has no room. */
export const TotalsRow = memo(function TotalsRow({ totals, visibleColumns }: TotalsRowProps) {
  // The panel's element is built at the click with the props of that moment. Later changes to the
  // totals reach the panel only when it is opened again.
  const show = () =>
    SidePanelService.showSidePanel({
      id: 'reportColumnTotals',
      context: 'totals-side-panel',
      componentElement: (
        <TableTotalsPanel
          popupTitle={localize('reports.columnTotals')}
          columns={visibleColumns}
          totals={totals}
        />
      ),
    });
  return (
    <tr className="c-ot-totals-row">
      <td {...fillRow()}>
        <StyledButton
          noPresetStyles
          buttonClasses="c-ot-totals-row__button"
          label={localize('actions.viewColumnTotals')}
          trackingId="c24a5319-7d11-4ea5-a1a5-bf33f8d313ae"
          onClick={show}
        />
      </td>
    </tr>
  );
});

interface TableTotalsPanelProps {
  popupTitle: string;
  columns: readonly ReportColumn[];
  totals: readonly ReportTotalsRow[];
  /**
   * Optional, as the row above creates the panel without it.
   */
  close?: () => void;
}

function TableTotalsPanel({ popupTitle, columns, totals, close }: TableTotalsPanelProps) {
  // Only the body waits for the loaded table, so the title and the close button work during
  // loading and after a failure.
  return (
    <SidePanel>
      <SidePanel.Header title={popupTitle} onClose={close} />
      <SidePanel.Body>
        <TotalsTable columns={columns} totals={totals} />
      </SidePanel.Body>
      <SidePanel.Footer>
        <StyledButton label={localize('actions.close')} onClick={close} />
      </SidePanel.Footer>
    </SidePanel>
  );
}

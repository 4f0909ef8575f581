/*
 * Shows the totals of a report's columns as a simple table in a side panel. The transformer turns
 * columns and totals into the table's own columns and rows, and the panel only adds a title and
 * two ways to close it.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { SidePanel } from '../../../components/popups/SidePanel';
import { SimpleTable } from '../../../components/table/SimpleTable';
import type { ReportColumn, ReportTotalsRow } from '../../model/reportRecords';
import { totalsTableTransformer } from './totalsTableTransformer';
import '../../../components/buttons/texts';

interface TableTotalsPanelProps {
  popupTitle: string;
  columns: readonly ReportColumn[];
  totals: readonly ReportTotalsRow[];
  close?: () => void;
}

/** What the columns of a report sum up to. */
export function TableTotalsPanel({ popupTitle, columns, totals, close }: TableTotalsPanelProps) {
  // Runs again only if either array is replaced by another. A change inside the same array goes
  // unnoticed.
  const table = useMemo(
    () => totalsTableTransformer.transformToTableData(columns, totals),
    [columns, totals],
  );
  // The transformed rows need an id, which the table uses as their key.
  return (
    <SidePanel>
      <SidePanel.Header title={popupTitle} onClose={close} />
      <SidePanel.Body>
        <SimpleTable rowKey="id" columns={table.columns} data={table.rows} />
      </SidePanel.Body>
      <SidePanel.Footer>
        <StyledButton label={localize('actions.close')} onClick={close} />
      </SidePanel.Footer>
    </SidePanel>
  );
}

import { localize } from '@tovu/i18n';
import { Button } from '../../buttons/Button';
import { SidePanel } from '../../popups/SidePanel';
import { SimpleTable } from '../SimpleTable';
import { buildTotalsSidePanelTable, type TotalsOptions } from './buildTotalsSidePanelTable';
import '../../buttons/texts';
import '../texts';

interface TableTotalsSidePanelProps extends TotalsOptions {
  /** Comes from the service that shows the panel. */
  close?: () => void;
}

/** The totals for phones, which have no room for them below the table. */
export function TableTotalsSidePanel({ close, ...totals }: TableTotalsSidePanelProps) {
  return (
    <SidePanel ariaTitle={localize('core.totals')}>
      <SidePanel.Header title={localize('core.totals')} onClose={close} />
      <SidePanel.Body>
        <SimpleTable rowKey="id" {...buildTotalsSidePanelTable(totals)} />
      </SidePanel.Body>
      <SidePanel.Footer>
        <Button label={localize('actions.close')} onClick={close} />
      </SidePanel.Footer>
    </SidePanel>
  );
}

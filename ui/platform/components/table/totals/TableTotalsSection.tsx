/*
 * Renders the totals below a table's rows: on wide screens up to two blocks of rows, page totals
 * before table totals, and on phones a single row whose link opens a side panel. Both ways end in
 * the same column renderers, called through `getTotalsCellContent`. The rows take their columns
 * from `setup`, the panel from the `columns` among the totals options. The two `texts` modules are
 * imported for their effect alone, since `localize` needs the labels they add.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { Button } from '../../buttons/Button';
import { SidePanel } from '../../popups/SidePanel';
import { SidePanelService } from '../../popups/SidePanelService';
import { fillRow, freezeCell, spanColumns } from '../longTable/cellProps';
import { SimpleTable } from '../SimpleTable';
import { hasSelectionCell, type TableSetup } from '../TableSetup';
import {
  buildTotalsSidePanelTable,
  getTotalsCellContent,
  type TotalsCell,
  type TotalsOptions,
  type TotalsRenderName,
} from './buildTotalsSidePanelTable';
import '../texts';
import '../../buttons/texts';

/**
 * The section is memoized, so a caller that builds `setup`, `data` or `columns` anew at each
 * render makes it render each time, too.
 */
interface TableTotalsSectionProps extends TotalsOptions {
  setup: TableSetup;
  hasTableTotals: boolean;
  isMobile: boolean;
}

/** The totals of the columns, below all rows. Phones show a link to the totals. */
export const TableTotalsSection = memo(function TableTotalsSection({
  setup,
  hasTableTotals,
  isMobile,
  ...totals
}: TableTotalsSectionProps) {
  // `totals` also stays whole, because the side panel takes all of it as props.
  const { data, hasPageTotals, pageTotalsLabel, tableTotalsLabel } = totals;
  if (isMobile) {
    // The panel's element is created at the click, from the totals of the latest render. `close`
    // isn't passed here, since the service supplies it.
    const show = () =>
      SidePanelService.showSidePanel({ componentElement: <TableTotalsSidePanel {...totals} /> });
    return <TableTotalsMobileRow onClick={show} />;
  }
  return (
    <>
      {hasPageTotals && (
        <TableTotalsRows
          setup={setup}
          data={data}
          label={pageTotalsLabel}
          cellRenderName="pageTotalsCellRender"
        />
      )}
      {hasTableTotals && (
        <TableTotalsRows
          setup={setup}
          data={data}
          label={tableTotalsLabel}
          cellRenderName="tableTotalsCellRender"
        />
      )}
    </>
  );
});

interface TableTotalsRowsProps {
  setup: TableSetup;
  data: readonly object[];
  /** The heading of the totals. An empty label takes no row. */
  label?: string;
  cellRenderName: TotalsRenderName;
}

/**
 * Renders one kind of totals: an optional heading across the full width, then a row with a cell
 * for each column. A column without the chosen renderer still gets its cell, which stays empty, so
 * that the later cells keep their places.
 */
function TableTotalsRows({ setup, data, label, cellRenderName }: TableTotalsRowsProps) {
  return (
    <>
      {label && (
        <tr className="div-table-row table-totals-name-row m-no-hover-highlight">
          <td className="div-table-cell" {...fillRow()}>
            <span className="div-table-cell-wrapper">{label}</span>
          </td>
        </tr>
      )}
      <tr className="div-table-row table-totals-values-row m-no-hover-highlight">
        {setup.columns.map((column, index) => (
          <TableTotalsCell
            key={column.name}
            column={column}
            data={data}
            cellRenderName={cellRenderName}
            // The first cell also spans the column with the checkboxes.
            isWide={index === 0 && hasSelectionCell(setup)}
            isFrozen={index === 0 && setup.isFirstColumnFreeze}
          />
        ))}
      </tr>
    </>
  );
}

interface TableTotalsCellProps extends TotalsCell {
  isWide?: boolean;
  isFrozen?: boolean;
}

function TableTotalsCell({ isWide, isFrozen, ...cell }: TableTotalsCellProps) {
  const { column } = cell;
  // With checkboxes and 4 columns, the 4 cells cover 2 + 1 + 1 + 1 = 5 columns. Without the wider
  // first cell, each total would stand one column too far to the left.
  const span = isWide ? spanColumns(2) : undefined;
  const frozen = isFrozen ? freezeCell('left', 1, true) : undefined;
  // Both spreads can bring a `style`, and the later one would replace the earlier. The merged
  // `style` therefore has to come after them; where both set the same property, the frozen cell's
  // value wins.
  return (
    <td
      className={classNames('div-table-cell div-table-totals-cell', {
        'fluid-width': column.isWidthByContent,
        'to-right': column.alignment === 'right',
        'tb-sortable': column.isSortable,
      })}
      {...span}
      {...frozen}
      style={{ ...span?.style, ...frozen?.style }}
    >
      <span className="div-table-cell-wrapper">{getTotalsCellContent(cell)}</span>
    </td>
  );
}

const TableTotalsMobileRow = ({ onClick }: { onClick: () => void }) => (
  <tr className="div-table-row table-totals-mobile-row m-no-hover-highlight">
    <td className="div-table-cell center view-totals" {...fillRow()}>
      <Button
        noPresetStyles
        buttonClasses="btn-link"
        label={localize('core.viewTotals')}
        onClick={onClick}
      />
    </td>
  </tr>
);

interface TableTotalsSidePanelProps extends TotalsOptions {
  /** Closes the side panel. Set by the service that has opened it. */
  close?: () => void;
}

/** The totals for phones, which have no room for them below the table. */
function TableTotalsSidePanel({ close, ...totals }: TableTotalsSidePanelProps) {
  // The table's `rowKey` has to match the `id` that `buildTotalsSidePanelTable` gives its rows.
  // The header and the footer share one `close`.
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

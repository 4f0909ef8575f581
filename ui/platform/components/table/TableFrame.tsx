/*
 * Builds the box around the table and connects the rows with the measuring of columns. The entries
 * are first cut into sections, and the resulting `page` and `isLong` then go to `useTableBox`
 * together with a description of each column. That hook's ref sits on the outermost element, while
 * the sections go on to `TableBody`. The wrapper `withRowColors` adds the theme's colours for
 * selected rows.
 */
import { type ReactNode, useMemo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { addStyle } from '../../core/text/stringUtils';
import { CompactScopeToggle } from '../density/Density';
import { useCompactModifiers } from '../density/useDensity';
import { withThemedStyles } from '../theming/withThemedStyles';
import { pickWidest } from './longTable/pickWidest';
import { SidewaysScrollbar } from './longTable/SidewaysScrollbar';
import { useRowSections } from './longTable/useRowSections';
import { type ColumnShape, useTableBox } from './longTable/useTableBox';
import { TableBody } from './TableBody';
import { countCells, hasSelectionCell, type TableSetup } from './TableSetup';
import { reckonLength, type TableEntry } from './tableEntries';
import { moveBetweenRows } from './useTabStop';
import './Table.css';

interface TableFrameProps {
  setup: TableSetup;
  entries: readonly TableEntry[];
  selectedKeys: ReadonlySet<string>;
  tabStop?: string;
  isMobile: boolean;
  header: ReactNode;
  /** The table's last rows, such as totals. */
  children: ReactNode;
  isHeaderFixed?: boolean;
  hasInternalPaddingsMobile?: boolean;
  hasLowRows: boolean;
  tableClasses?: string;
  className?: string;
}

/** The theme's colours for selected rows. Under the pointer, rows are grey, so that they don't look selected. */
const withRowColors = withThemedStyles(({ theme: { main } }) => {
  // Without a colour there is no rule at all, so a theme that lacks one leaves the colours of the
  // stylesheet in force.
  const paint = (rows: string, color?: string) =>
    color ? `${rows} { ${addStyle('background-color', color, true)} }` : '';
  const { tertiary1: selected, tertiary2: below } = main ?? {};
  // The first rule mixes 60% of the theme's colour with 40% of the surface colour. The second
  // needs the exact order of siblings: selected row, its details, then the custom row. Another row
  // between them would leave the custom row unpainted.
  return [
    paint(
      '.div-table-row.tb-selected, .div-table-row.tb-selected.group-head td',
      selected && `color-mix(in srgb, ${selected} 60%, var(--color-surface))`,
    ),
    paint('.tb-selected + .div-table-row-details + .div-table-custom-row', below),
  ].join(' ');
});

/**
 * React uses the same key for the entry's row, so it has to be unique within a section.
 */
const getEntryKey = ({ key }: TableEntry) => key;

/** The table in its scrolling box. A separate component, as its state changes while rows are added. */
export const TableFrame = withRowColors(function TableFrame({
  setup,
  entries,
  selectedKeys,
  tabStop,
  isMobile,
  header,
  children,
  isHeaderFixed = true,
  hasInternalPaddingsMobile = true,
  hasLowRows,
  tableClasses,
  className,
}: TableFrameProps) {
  const { columns, selection, isFirstColumnFreeze, isViewMode } = setup;
  const { sections, page, isLong } = useRowSections(entries, {
    getKey: getEntryKey,
    // Created anew on each render, so that it picks with the columns of that render.
    findWidest: (all) => pickWidest(all, columns, reckonLength),
  });
  // Depends on three fields and not on `setup`, which is also replaced when a mere callback
  // changes. The shapes then stay the same list.
  const shapes = useMemo(
    () => getColumnShapes({ columns, selection, isFirstColumnFreeze }),
    [columns, selection, isFirstColumnFreeze],
  );
  const box = useTableBox({
    columns: shapes,
    page,
    isLong,
    // The first column is frozen in tables that are wider than their box.
    isRoomShared: isFirstColumnFreeze,
  });
  // Only rows that are selected by a press make the table a grid. In view mode clicks have no
  // effect, so it stays an ordinary table.
  const isGrid = selection === 'press' && !isViewMode;
  // `useCompactModifiers` is a hook called inside this markup, so no early return may come before
  // it. The header stands outside the two toggles, which enclose just the rows and totals and are
  // off on phones.
  return (
    <div
      ref={box}
      className={classNames(
        'div-table-wrapper clear-margin-f c-table-box',
        tableClasses,
        className,
        !isHeaderFixed && 'no-header-fixed',
        !hasInternalPaddingsMobile && 'm-no-internal-paddings',
        hasLowRows && 'm-low-rows',
      )}
    >
      <div className="div-table-border">
        <div className="div-table-box">
          <table
            className={classNames(
              'div-table no-swipe c-measured-table',
              isFirstColumnFreeze && 'm-frozen-first-column',
              useCompactModifiers(),
            )}
            role={isGrid ? 'grid' : undefined}
            onKeyDown={moveBetweenRows}
          >
            {countCells(setup) > 0 && <thead className="div-table-heading">{header}</thead>}
            <CompactScopeToggle scope="ICON_BUTTON" isToggleOn={!isMobile}>
              <CompactScopeToggle scope="RADIO_BUTTON" isToggleOn={!isMobile}>
                <TableBody
                  setup={setup}
                  sections={sections}
                  selectedKeys={selectedKeys}
                  tabStop={tabStop}
                >
                  {children}
                </TableBody>
              </CompactScopeToggle>
            </CompactScopeToggle>
          </table>
        </div>
      </div>
      <div className="div-table-edge" />
      <SidewaysScrollbar />
    </div>
  );
});

/** Limits for the width of columns whose text takes one line, in px. */
const LINE_LIMITS = { least: 96, natural: 480 };

/** Columns with one of these classes in the header are only as wide as their content. */
const NARROW = /\b(fluid-width|for-buttons)\b/;

/**
 * Describes the cells of a row from left to right, so the order has to match the rendered cells.
 */
function getColumnShapes({
  columns,
  selection,
  isFirstColumnFreeze,
}: Pick<TableSetup, 'columns' | 'selection' | 'isFirstColumnFreeze'>): ColumnShape[] {
  const frozen = isFirstColumnFreeze ? 'left' : undefined;
  // A frozen first column with `width` 120 and alignment "right" becomes `frozen` "left", `share`
  // 120 and `whole` "values". Later columns are never frozen.
  const shapes = columns.map(
    (
      { isWidthByContent, isOneLine, width, alignment, headerCellClasses = '' },
      index,
    ): ColumnShape => ({
      isNarrow: isWidthByContent || NARROW.test(headerCellClasses),
      frozen: index === 0 ? frozen : undefined,
      textLimits: isOneLine ? LINE_LIMITS : undefined,
      share: width,
      whole: alignment === 'right' ? 'values' : undefined,
    }),
  );
  // The selection cell has no column of its own in `columns`, so it is put in front: two columns
  // give three shapes. It is frozen along with the first column, or the two would part when the
  // table scrolls sideways.
  return hasSelectionCell({ selection }) ? [{ isNarrow: true, frozen }, ...shapes] : shapes;
}

/*
 * Draws an HTML table from columns and rows whose cells are already built. The columns become a
 * layout that all rows share, and the layout's shapes go to the hook that looks after the
 * scrolling box. The body's rows are divided into sections, each a tbody of its own, while header
 * and footer rows are drawn directly. One body row at a time is the stop for Tab; focusing a row
 * reports its id, which moves the stop there.
 */
import { useEffect, useMemo, useState } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import type { ModifiersValue } from '../../../core/react/classNames';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import { DesktopCompactOn } from '../../density/Density';
import { ContextBaseInputTableWidth } from '../../formControls/baseInput/inputWidthContext';
import { sectionProps } from '../../table/longTable/cellProps';
import { pickWidest } from '../../table/longTable/pickWidest';
import { SidewaysScrollbar } from '../../table/longTable/SidewaysScrollbar';
import { type RowSection, useRowSections } from '../../table/longTable/useRowSections';
import { useTableBox } from '../../table/longTable/useTableBox';
import { moveBetweenRows } from '../../table/useTabStop';
import { LightBackgroundThemingComp } from '../../theming/themeSurfaces';
import { useKeep } from '../features/useKeep';
import { reckonLength } from './reckonLength';
import type { BaseTableColumn, BaseTableRow, BaseTableSection, TableParts } from './TableParts';
import { TRow } from './TRow';
import { createTableLayout, getColumnShapes, type TableLayout } from './tableLayout';
import { useNextButton } from './useNextButton';
import './BaseTable.css';

export interface BaseTableProps extends TableParts {
  modifiers?: ModifiersValue;
  /** Observes the table: `init` takes the element that scrolls sideways, `destroy` ends the observation. */
  elementObserver?: { init(element: HTMLElement): void; destroy(): void };
}

/**
 * GridTable validates its callers' modifiers against a list of its own first, so a new modifier
 * that should pass through both needs an entry in each.
 */
const validator = new ModifiersValidator({
  'm-rounded': true,
  'm-no-bottom-border': true,
  'm-column-max-width': true,
});

/** Renders columns and rows whose cells are already built. */
export const BaseTable = (props: BaseTableProps) => (
  <DesktopCompactOn>
    {/* On dark pages, the table is a light card. */}
    <LightBackgroundThemingComp>
      <ContextBaseInputTableWidth>
        <TableView {...props} />
      </ContextBaseInputTableWidth>
    </LightBackgroundThemingComp>
  </DesktopCompactOn>
);

function TableView({
  columns,
  header,
  body,
  footer,
  isMobile = false,
  isLightView = false,
  buttonsTrackingId,
  modifiers,
  elementObserver,
}: BaseTableProps) {
  // Only the first header row counts, and only on mobile. Elsewhere this stays undefined, so a
  // changed header doesn't cause a new layout.
  const heads = isMobile ? header?.rows[0]?.cells : undefined;
  // The inputs are compared by identity: a caller that builds a new columns array on each render
  // gets a new layout each time, and with it new shapes.
  const layout = useMemo(
    () => createTableLayout({ columns, heads, isMobile, isLightView }),
    [columns, heads, isMobile, isLightView],
  );
  const shapes = useMemo(() => getColumnShapes(layout), [layout]);
  const { sections, page, isLong } = useSections(body, columns);
  const box = useTableBox({ columns: shapes, page, isLong });
  // Each init is paired with a destroy of the same observer. When another observer is passed in,
  // the old one ends before the new one starts.
  useEffect(() => {
    if (!box.current || !elementObserver) return undefined;
    elementObserver.init(box.current);
    return () => elementObserver.destroy();
  }, [box, elementObserver]);

  const { tabStop, setFocused } = useRowStop(body);
  const handleFocus = useNextButton();
  // One clickable row is enough to make the whole table a grid. Otherwise the role is left out and
  // the element keeps its native one.
  const isGrid = body.some(({ onClick }) => onClick);
  // The measuring row is drawn only if the body has rows. A footer is left out on mobile even if
  // one is given.
  return (
    <div
      className={classNames(
        'c-base-table',
        isMobile && 'c-mobile-table',
        isLightView && 'm-light-view',
        validator.getModifiers(modifiers),
      )}
      data-test={isMobile ? 'mobile-base-table' : undefined}
    >
      <div ref={box} className="c-base-table__container c-table-box">
        <table
          className="c-base-table__grid c-measured-table no-swipe"
          role={isGrid ? 'grid' : undefined}
          onKeyDown={moveBetweenRows}
          onFocus={handleFocus}
        >
          {header && (
            <thead className={classNames('c-base-table__thead', header.isFrozen && 'm-top-frozen')}>
              <Rows section={header} layout={layout} trackingId={buttonsTrackingId} />
            </thead>
          )}
          {sections.map((section) => (
            <tbody key={section.id} className="c-base-table__tbody" {...getSectionProps(section)}>
              {section.rows.map((row) => (
                <TRow
                  key={row.id}
                  row={row}
                  layout={layout}
                  isTabStop={row.id === tabStop}
                  onFocus={setFocused}
                />
              ))}
            </tbody>
          ))}
          {body.length > 0 && <TFakeRow layout={layout} />}
          {footer && !isMobile && (
            <tfoot
              className={classNames('c-base-table__tfoot', footer.isFrozen && 'm-bottom-frozen')}
            >
              <Rows section={footer} layout={layout} />
            </tfoot>
          )}
        </table>
        <SidewaysScrollbar />
      </div>
    </div>
  );
}

interface RowsProps {
  section: BaseTableSection;
  layout: TableLayout;
  trackingId?: string;
}

/**
 * These rows get neither isTabStop nor onFocus, so header and footer take no part in choosing the
 * row for Tab.
 */
const Rows = ({ section, ...props }: RowsProps) =>
  section.rows.map((row) => <TRow key={row.id} row={row} {...props} />);

/** An invisible row with a cell for each column, by which the columns are measured. */
const TFakeRow = ({ layout: { columns, hasFiller } }: { layout: TableLayout }) => (
  <tbody aria-hidden="true">
    <tr data-columns="">
      {columns.map(({ key, isSelected }) => (
        <td
          key={String(key)}
          className={classNames('c-base-table__fake-row-cell', isSelected && 'm-selected-column')}
        />
      ))}
      {hasFiller && <td className="c-base-table__fake-row-cell" />}
    </tr>
  </tbody>
);

/** Divides the rows into sections, which stay the same while only the content of rows changes. */
function useSections(body: readonly BaseTableRow[], columns: readonly BaseTableColumn[]) {
  const keep = useKeep();
  // Only ids are used for the division. A row with new content under its old id therefore leaves
  // the list equal, though the array itself is new on each render.
  const all = body.map(({ id }) => id);
  const ids = keep(keep, all, () => all);
  // Built from the current body on each render, so sections show the latest content. Ids have to
  // be unique: of two rows with the same id, the map keeps the last, which would then appear
  // twice.
  const rows = new Map(body.map((row) => [row.id, row]));
  // An id without a row adds nothing: if 'b' has left the body, ['a', 'b', 'c'] gives the rows of
  // 'a' and 'c'.
  const findRows = (some: readonly string[]) => some.flatMap((id) => rows.get(id) ?? []);
  const { sections, ...state } = useRowSections(ids, {
    getKey: (id) => id,
    findWidest: () => pickWidest(body, columns, reckonLength).map(({ id }) => id),
  });
  // Puts the rows back in place of their ids and leaves the other fields of a section as they are.
  return {
    ...state,
    sections: sections.map((section) => ({ ...section, rows: findRows(section.rows) })),
  };
}

/** The props of a section of rows. Rows of a collapsed group don't count for its height. */
function getSectionProps({ id, rows, size }: RowSection<BaseTableRow>) {
  const shown = rows.filter(({ isHidden }) => !isHidden);
  // Subtracts just the hidden rows: with a size of 50, 50 rows and 10 of them hidden, the result
  // is 50 - 50 + 40 = 40.
  return sectionProps({ id, rows: shown, size: size - rows.length + shown.length });
}

/** The row at which Tab stops: the one focused last, else a selected one. Arrow keys move on from it. */
function useRowStop(body: readonly BaseTableRow[]) {
  // Holds an id, not a position, so the stop follows its row when rows are sorted or replaced.
  const [focused, setFocused] = useState<string>();
  const stops = body.filter(({ isStop, isHidden }) => isStop && !isHidden);
  // With stops a, b and c and b selected, Tab goes to b at first and to c once c has had the
  // focus. If c is then hidden or removed, b is the stop again, without a reset of the state.
  const row =
    stops.find(({ id }) => id === focused) ??
    stops.find(({ isSelected }) => isSelected) ??
    stops[0];
  // Without any stops the id is undefined, and no row becomes the tab stop.
  return { tabStop: row?.id, setFocused };
}

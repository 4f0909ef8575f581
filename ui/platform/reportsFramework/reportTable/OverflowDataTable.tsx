/*
 * Renders a page of a report as a table that fits a measured width. The container around it
 * supplies the width, from which a plan settles the columns that get a place of their own. The
 * rows are then split into sections, each a `tbody`, and drawn as group heads or as main rows.
 * Totals, paging and messages follow below. The outermost element is shared through a ref by the
 * loading area and by the code that leads back to the top.
 */
import { localize } from '@tovu/i18n';
import { memo, type RefObject, useRef } from 'react';
import { NoData } from '../../components/display/NoData';
import { sectionProps } from '../../components/table/longTable/cellProps';
import { LightBackgroundThemingComp } from '../../components/theming/themeSurfaces';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useOwnedReport, useReport, useReportFrame } from '../api/useReport';
import { sortByColumn } from '../columns/columnOperations';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';
import { reportToggles } from '../model/reportToggles';
import { ReportTableBottomArea } from './bottomArea/ReportTableBottomArea';
import { ReportRunButton } from './grid/ReportRunButton';
import { hasTotalsIn } from './grid/rows/GroupTotalCell';
import { useGridRows } from './grid/rows/useGridRows';
import { GroupRow } from './narrow/GroupRow';
import { getOverflowTableClasses } from './narrow/getOverflowTableClasses';
import { OverflowTableHeaderRow } from './narrow/OverflowTableHeaderRow';
import { OverflowTableMainRow } from './narrow/OverflowTableMainRow';
import { TotalsRow } from './narrow/TotalsRow';
import { useNarrowPlan } from './narrow/useNarrowPlan';
import { WithOverflowTableContainer } from './narrow/WithOverflowTableContainer';
import { useLoadingArea } from './useLoadingArea';
import { useReturnToFirstRows } from './useReturnToFirstRows';
import { useTableState } from './useTableState';
import '../../components/table/longTable/tableBox.css';
import './grid/Grid.css';
import './narrow/texts';
import './narrow/NarrowTable.css';

/**
 * These two constants keep their identity between renders, whereas a new `[]` each time would look
 * like a change wherever values are compared by reference.
 */
const NONE: ReportColumn[] = [];
const NO_ROWS: ReportDataRow[] = [];
/** Indenting further levels would leave no room for the names of the groups. */
const MAX_INDENTED_LEVELS = 3;

interface NarrowTableProps {
  /** Receives the element around the table, whose height the user can change. */
  gridTableTopRef?: RefObject<HTMLElement | null>;
  className?: string;
}

/** A page of a report on a phone. Columns that don't fit stand below their row once it is expanded. */
function NarrowTable({ width, gridTableTopRef, className }: NarrowTableProps & { width: number }) {
  const report = useOwnedReport();
  const { dataTableScrollableRef, actions } = report;
  const { noRowsTitle } = useReportFrame();
  const { isLoading, isLoadingPrevented, isDataSpinnerHidden, ...state } = useTableState();
  const { isBackgroundExportInProcess, isRunFailed, paging, searchText, totals } = state;
  // The number of grouping levels decides below whether heads are indented: three levels still
  // are, four no longer.
  const levels = useReport(({ groups }) => groups?.length ?? 0);
  // Tells whether rows may be shown, not whether there are any: a report that ran and found
  // nothing has true here and an empty `data`.
  const hasRows = !isLoadingPrevented && !isBackgroundExportInProcess;
  const { plan, data: rows } = useNarrowPlan(width);
  const { layout, visibleColumns } = plan;
  const data = hasRows ? rows : NO_ROWS;
  // Without columns, no rows are rendered first to measure widths: this table measures texts itself.
  const { sections, getKey } = useGridRows({ ...plan, data, visibleColumns: NONE });
  const top = useRef<HTMLDivElement>(null);
  const loadingArea = useLoadingArea(top, isLoading);
  /** Scrolls to the table's top. The table doesn't scroll itself, but the element around it does. */
  const leadToTop = () => {
    // Scrolls only if the header is stuck. While the top of the table is still in view, the page
    // stays where it is.
    const head = top.current?.querySelector('thead');
    if (head && isStuck(head, top.current)) top.current?.scrollIntoView();
  };
  useReturnToFirstRows(leadToTop);
  // Decides where the message about missing rows goes: into the bottom area, or directly below the
  // table through `NoData`. The two conditions further down exclude each other, so it never
  // appears twice.
  const hasNoDataArea = reportToggles.isModern() || isRunFailed;
  // Totals count as data, so a page with totals but no rows keeps its footer and gets no message.
  const hasData = data.length > 0 || totals.length > 0;
  // Nothing is said while a report loads or its rows are held back, as an empty list doesn't yet
  // mean an empty result then.
  const isNoData = !hasData && !isLoading && hasRows;
  return (
    // The table is a light card, also on a dark page.
    <LightBackgroundThemingComp>
      <div
        ref={(element) => {
          // React calls this with null on unmounting, which clears both refs. The function is new
          // on each render, so it also runs again after each one.
          top.current = element;
          if (gridTableTopRef) gridTableTopRef.current = element;
        }}
        className={classNames('c-narrow-report', {
          'm-loading': isLoading,
          'm-awaiting-rows': isLoading && data.length === 0,
        })}
        style={{ '--table-columns': layout.tracks, '--box-width': `${width}px` }}
        aria-busy={isLoading || undefined}
      >
        <table
          ref={(element) => {
            // The table element is stored in the report's own ref, where other users of the report
            // can reach it.
            dataTableScrollableRef.current = element;
          }}
          className={getOverflowTableClasses(plan, rows.length === 0, className)}
          data-long=""
        >
          <thead>
            <OverflowTableHeaderRow
              plan={plan}
              isEmpty={data.length === 0}
              onSortItemChange={useEvent((change) => sortByColumn(report, change))}
            />
          </thead>
          {sections.map((section) => (
            <tbody
              key={section.id}
              className={classNames({ 'c-ot-loading': isLoading })}
              {...sectionProps(section)}
            >
              {section.rows.map((entry) => {
                // A row with `_groupInfo` is the head of a group, and the others hold data. The
                // key is given apart from the shared props, as React wants it passed directly and
                // not by a spread.
                const { row, groupIds } = entry;
                const shared = { plan, groupIds, data: row };
                return row._groupInfo ? (
                  <GroupRow
                    key={getKey(entry)}
                    {...shared}
                    info={row._groupInfo}
                    hasIndents={levels <= MAX_INDENTED_LEVELS}
                  />
                ) : (
                  <OverflowTableMainRow key={getKey(entry)} {...shared} />
                );
              })}
            </tbody>
          ))}
          {hasRows && totals.some((row) => hasTotalsIn(visibleColumns, row)) && (
            <tfoot>
              <TotalsRow totals={totals} visibleColumns={visibleColumns} />
            </tfoot>
          )}
        </table>
        {!hasNoDataArea && isNoData && (
          <NoData message={localize('core.noDataToDisplay')} hasNoBorder />
        )}
        <ReportTableBottomArea
          isAbsolutePos={isLoading}
          topIndent={loadingArea?.top}
          areaLoadingHeight={loadingArea?.height}
          isFooterVisible={hasData && !isLoading}
          isNoData={hasNoDataArea && isNoData}
          noRowsTitle={noRowsTitle}
          searchText={searchText}
          onTryAgain={isRunFailed ? () => void actions.onRunReport() : undefined}
          isLoading={isLoading}
          isLoadingVisuallyHidden={isDataSpinnerHidden}
          pagingSettings={paging}
          onPaginationChange={(page) => {
            // The pager stands below the rows, so without the second call a user would remain at
            // the bottom of a long page after turning it.
            actions.onPaginationChange(page);
            leadToTop();
          }}
        />
        <ReportRunButton trackingId="ce429048-f042-4a42-9661-ea3801136f62" />
      </div>
    </LightBackgroundThemingComp>
  );
}

/**
 * A missing element counts as standing at 0.
 */
const getTop = (element: Element | null) => element?.getBoundingClientRect().top ?? 0;
/** Whether the sticky header has left the table's top, by more than the width of a border. */
const isStuck = (head: Element, table: Element | null) => getTop(head) > getTop(table) + 2;

/**
 * The width arrives as a prop of the inner component, so a new width makes a new plan without
 * mounting the table again.
 */
export const OverflowDataTable = memo(function OverflowDataTable(props: NarrowTableProps) {
  return (
    <WithOverflowTableContainer>
      {(width) => <NarrowTable {...props} width={width} />}
    </WithOverflowTableContainer>
  );
});

import { localize } from '@tovu/i18n';
import { type CSSProperties, useMemo, useRef } from 'react';
import { NoData } from '../../components/display/NoData';
import { SidePanelService } from '../../components/popups/SidePanelService';
import { sectionProps } from '../../components/table/longTable/cellProps';
import { LightBackgroundThemingComp } from '../../components/theming/themeSurfaces';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { getKeyProp } from '../model/groupRows';
import type { ReportDataRow } from '../model/reportRecords';
import { reportToggles } from '../model/reportToggles';
import { ReportTableBottomArea } from './bottomArea/ReportTableBottomArea';
import { ReportRunButton } from './grid/ReportRunButton';
import { useGridRows } from './grid/rows/useGridRows';
import { GroupRow } from './narrow/GroupRow';
import { GroupTotalsPanel } from './narrow/GroupTotalsPanel';
import { getOverflowTableClasses } from './narrow/getOverflowTableClasses';
import { listGroupsAround } from './narrow/listGroupsAround';
import { layOutNarrowTable } from './narrow/narrowColumns';
import type { NarrowTableProps, SharedNarrowRowProps } from './narrow/narrowTypes';
import { OverflowTableHeaderRow } from './narrow/OverflowTableHeaderRow';
import { OverflowTableMainRow } from './narrow/OverflowTableMainRow';
import { TotalsRow } from './narrow/TotalsRow';
import { useFolding } from './narrow/useFolding';
import { WithOverflowTableContainer } from './narrow/WithOverflowTableContainer';
import { useLoadingArea } from './useLoadingArea';
import { withAggregatedControlColumns } from './withAggregatedControlColumns';
import { withReportTableFeatures } from './withReportTableFeatures';
import '../../components/table/longTable/tableBox.css';
import './grid/Grid.css';
import './narrow/texts';
import './narrow/NarrowTable.css';

const NONE: readonly never[] = [];
const NO_ROWS: ReportDataRow[] = [];
/** More levels would leave no room for what the groups are called. */
const MAX_INDENTED_LEVELS = 3;

/** A page of a report on a phone: of each row as much as fits, and the rest below it once it is open. */
function NarrowTable({ width, ...props }: NarrowTableProps & { width: number }) {
  const { visibleColumns, groups, totals = NONE, settings, isLoading, isLoadingPrevented } = props;
  const { isBackgroundExportInProcess, dataTableScrollableRef, gridTableTopRef } = props;
  const { hasRowSelectionColumn = false, uniqueReportInstanceId } = props;
  const { hasAggregatedControlColumnsColumn: hasMenuColumn = false } = props;
  const hasGroups = Boolean(groups?.length);
  const hasRows = !isLoadingPrevented && !isBackgroundExportInProcess;
  const data = hasRows ? props.data : NO_ROWS;
  const layout = useMemo(
    () =>
      layOutNarrowTable({ width, visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn }),
    [width, visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn],
  );
  const { sections, getKey } = useGridRows({
    // Its widths don't depend on what the rows hold, so none has to come first.
    ...{ data, settings, uniqueReportInstanceId, visibleColumns: NONE },
    onComplete: () => props.withDataTableScrollPosition.scroll(dataTableScrollableRef.current),
  });
  const top = useRef<HTMLDivElement>(null);
  const loadingArea = useLoadingArea(top, isLoading);
  /** Not the table scrolls, but what is around it. */
  const leadToTop = () => {
    const head = top.current?.querySelector('thead');
    if (head && isStuck(head, top.current)) top.current?.scrollIntoView();
  };
  const rowProps: SharedNarrowRowProps = {
    ...pickRowProps(props),
    ...{ layout, hasGroups },
    onToggleRow: useEvent((dataItem) =>
      props.onToggleRowsExpand({ dataItem, keyProp: getKeyProp(settings) }),
    ),
    onToggleGroup: useEvent((dataItem) => props.onToggleGroupsExpand({ dataItem })),
    onShowGroupTotals: useEvent((row) =>
      SidePanelService.showSidePanel({
        id: 'reportGroupTotals',
        context: 'totals-side-panel',
        componentElement: (
          <GroupTotalsPanel
            popupTitle={localize('reports.groupTotals')}
            groupsStack={listGroupsAround(data, row)}
            groupedColumns={props.groupedColumns}
            totals={row.totals}
            reportContext={props.reportContext}
            convertersFactoryInstance={props.convertersFactoryInstance}
            {...{ visibleColumns }}
          />
        ),
      }),
    ),
  };
  const hasNoDataArea = reportToggles.isModern() || props.isRunFailed;
  const hasData = data.length > 0 || totals.length > 0;
  const isNoData = !hasData && !isLoading && hasRows;
  return (
    // On a dark page it is a light card.
    <LightBackgroundThemingComp>
      <div
        ref={(element) => {
          top.current = element;
          if (gridTableTopRef) gridTableTopRef.current = element;
        }}
        className={classNames('c-narrow-report', { 'm-loading': isLoading })}
        style={{ '--table-columns': layout.tracks, '--box-width': `${width}px` } as CSSProperties}
        aria-busy={isLoading || undefined}
      >
        <table
          ref={(element) => {
            dataTableScrollableRef.current = element;
          }}
          className={getOverflowTableClasses(props, layout.isTinyMode)}
          data-long=""
        >
          <thead>
            <OverflowTableHeaderRow
              {...pickHeadProps(props)}
              {...{ layout, hasRowSelectionColumn, hasGroups }}
              {...useFolding(props, hasGroups)}
              isEmpty={data.length === 0}
              isDisabled={isBackgroundExportInProcess}
              onSortItemChange={useEvent((change) => {
                props.onSortItemChange(change);
                leadToTop();
              })}
            />
          </thead>
          {sections.map((section) => (
            <tbody
              key={section.id}
              className={classNames({ 'c-ot-loading': isLoading })}
              {...sectionProps(section)}
            >
              {section.rows.map((entry) => {
                const { row, groupIds } = entry;
                const shared = { ...rowProps, groupIds, data: row };
                return row._groupInfo ? (
                  <GroupRow
                    key={getKey(entry)}
                    {...shared}
                    info={row._groupInfo}
                    hasIndents={Number(groups?.length) <= MAX_INDENTED_LEVELS}
                  />
                ) : (
                  <OverflowTableMainRow key={getKey(entry)} {...shared} />
                );
              })}
            </tbody>
          ))}
          {hasRows && totals.length > 0 && (
            <tfoot>
              <TotalsRow {...{ totals, visibleColumns }} />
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
          onTryAgain={props.isRunFailed ? () => void props.onRunReport() : undefined}
          isLoading={isLoading}
          isLoadingVisuallyHidden={props.isLoadingVisuallyHidden}
          pagingSettings={props.pagingSettings}
          onPaginationChange={(page) => {
            props.onPaginationChange(page);
            leadToTop();
          }}
        />
        <ReportRunButton
          isLoadingPrevented={isLoadingPrevented}
          trackingId="ce429048-f042-4a42-9661-ea3801136f62"
          onRunReport={() => void props.onRunReport()}
        />
      </div>
    </LightBackgroundThemingComp>
  );
}

const getTop = (element: Element | null) => element?.getBoundingClientRect().top ?? 0;
/** The head is drawn below the place where it stands, by more than its border. */
const isStuck = (head: Element, table: Element | null) => getTop(head) > getTop(table) + 2;

const pickRowProps = (props: NarrowTableProps) => ({
  visibleColumns: props.visibleColumns,
  groupedColumns: props.groupedColumns,
  convertersFactoryInstance: props.convertersFactoryInstance,
  reportContext: props.reportContext,
  reportRowSelectionMode: props.reportRowSelectionMode,
  hasRowSelectionColumn: props.hasRowSelectionColumn,
  isCompactView: props.isCompactView,
  uniqueReportInstanceId: props.uniqueReportInstanceId,
  onRowCheck: props.onRowCheck,
});

const pickHeadProps = (props: NarrowTableProps) => ({
  filters: props.filters,
  sorting: props.sorting,
  pagingSettings: props.pagingSettings,
  uniqueReportInstanceId: props.uniqueReportInstanceId,
  reportRowSelectionMode: props.reportRowSelectionMode,
  selectAllState: props.selectAllState,
  hasSelectedRows: props.hasSelectedRows,
  onAllRowsCheck: props.onAllRowsCheck,
});

const MeasuredTable = (props: NarrowTableProps) => (
  <WithOverflowTableContainer resizeObserver={props.resizeObserver}>
    {(width) => <NarrowTable {...props} width={width} />}
  </WithOverflowTableContainer>
);

export const OverflowDataTable = withReportTableFeatures()(
  withAggregatedControlColumns()(MeasuredTable),
);

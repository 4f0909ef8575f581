/*
 * Shows a view of a report as a pivot table with charts, from loading its data to saving it.
 * `useExplorerData` loads the view and passes the result to the table’s state and to
 * `ExplorerCharts`; until then, progress or a failure is shown. Changes to the table stay on the
 * page and mark it as changed until they are saved, while changes to charts go to the service
 * directly. Whatever leaves the page by guided analysis first passes `leaveWithCheck`, which asks
 * about unsaved changes.
 */
import { localize } from '@tovu/i18n';
import { Event, emitter } from '@tovu/runtime';
import { useDeferredValue, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { StyledButton } from '../../components/buttons/StyledButton';
import { DesktopCompactOn } from '../../components/density/Density';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { PageLayout } from '../../components/pageLayout/PageLayout';
import { openPart } from '../../components/popups/openPart';
import { classNames } from '../../core/dom/domUtils';
import { classicHost } from '../../core/navigation/classicHost';
import { useEvent, useObservableValue } from '../../core/react/hooks/commonHooks';
import { focusWithoutScroll } from '../../core/scrolling/focusWithoutScroll';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { openManageCharts } from '../../orvantis/chartSettings/openManageCharts';
import { ChartsListContainer } from '../../orvantis/charts/ChartsListContainer';
import { getChartSelector } from '../../orvantis/charts/getChartSelector';
import type {
  ChartChange,
  PivotChartRecord,
  StoredChart,
  UpdateCharts,
} from '../../orvantis/contract/chartRecords';
import { MAX_CHARTS_PER_REPORT } from '../../orvantis/contract/exploreSettings';
import { PivotFullScreenButton } from '../../orvantis/controls/PivotFullScreenButton';
import { EXPLORE_TRACKING_IDS } from '../../orvantis/rules/exploreConstants';
import { printExplorer } from '../../orvantis/tableArea/exports/exportTable';
import { InsightsExplorerTableContainer } from '../../orvantis/tableArea/InsightsExplorerTableContainer';
import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import { SYSTEM_DEFAULT_VIEW_ID } from '../model/reportConstants';
import { ExplorerCharts } from './ExplorerCharts';
import { describeRows, ExplorerLoading, NothingToExplore } from './ExplorerLoading';
import { HeaderOfAnswers } from './guidedAnalysis/HeaderOfAnswers';
import { GuidedAnalysisButton } from './guidedAnalysisButton/GuidedAnalysisButton';
import { openGuidedAnalysis } from './guidedAnalysisButton/openGuidedAnalysis';
import { openReportOfView, replaceExploredView } from './openReportOfView';
import { saveWithProgress } from './saveWithProgress';
import { type ExploredView, useExplorerData } from './useExplorerData';
import { useExplorerFullScreen } from './useExplorerFullScreen';
import { useExplorerTable } from './useExplorerTable';
import './InsightsExplorer.css';
import './texts';

const { Header, Content, Footer } = PageLayout;
const { HeaderIcon, HeaderItem } = Header.HeaderActions;

interface InsightsExplorerProps extends ExploredView {
  reportTitle?: string;
}

/** The pivot explorer for a view of a report. For another view, it starts with a new state. */
export const InsightsExplorer = (props: InsightsExplorerProps) => {
  const { reportKey, settingsId, reportParameters, additionalFields } = props;
  // Compares the parameters by content, so an equal but newly created object keeps the state. Any
  // difference mounts a new page and drops the table, the charts and unsaved changes.
  // `reportTitle` is left out, since a new title only needs a new rendering.
  const key = JSON.stringify([reportKey, settingsId, reportParameters, additionalFields]);
  return <ExplorerPage key={key} {...props} />;
};

/**
 * Holds the state of exactly one view. It relies on the key above: with another `settingsId` but
 * the same state, the charts would still be sent to the former view.
 */
function ExplorerPage({ reportTitle, ...view }: InsightsExplorerProps) {
  const { reportKey, settingsId } = view;
  const page = useRef<HTMLDivElement>(null);
  const table = useExplorerTable(view);
  const { tableApi, isReadOnly, isContentDirty, isPivotTableEmpty } = table;
  // Created once by the initializer, because the object owns the queue of requests and the changes
  // that aren’t stored yet. A new object for each rendering would lose both.
  const [charts] = useState(() => new ExplorerCharts(reportKey, settingsId));
  // Includes changes that are still on their way to the service.
  const shownCharts = useObservableValue(charts.shown);
  const [isReportCompleted, setIsReportCompleted] = useState(false);
  // The charts are rendered later than the table, so that the user sees the table sooner.
  const canRenderCharts = useDeferredValue(isReportCompleted);
  const { spotlightId, toggleSpotlight } = useSpotlight(shownCharts);
  const fullScreen = useExplorerFullScreen();
  const { isTableFullScreen, isChartsFullScreen } = fullScreen;
  // A layout effect runs before the browser paints, so the style sheet has the distance before the
  // user sees the full-screen table.
  useLayoutEffect(() => {
    if (isTableFullScreen && page.current) measureTop(page.current);
  }, [isTableFullScreen]);
  const toggleFullScreen = fullScreen.onToggleInsightsExplorerFullScreen;
  // Gives the table and the charts their part of the same loaded view. `loading` keeps what
  // `ExplorerLoading` needs: the progress, a failure and the way to try again.
  const { data, isLoading, ...loading } = useExplorerData(view, (loaded) => {
    table.open(loaded);
    charts.setStored(loaded.pivotView.pivotChartSettings);
  });
  // Removes the skeleton as soon as there is data or loading has ended without any. Without the
  // second condition, it would stay after a failure.
  useEffect(() => {
    if (data || !isLoading) emitter.emit(Event.HideContentSkeletonByView);
  }, [data, isLoading]);

  /** The user has agreed to lose the changes, and isn't asked about them again. */
  const leaveChanges = () => flushSync(() => table.setIsContentDirty(false));
  const leaveWithCheck = useEvent<
    Parameters<ReportApiHandlers['onCustomNavigateWithDirtyCheck']>,
    void
  >(({ isDirty, onProceed }) => {
    // A rejection means that the user stays. The empty handler keeps it from being reported as
    // unhandled, and `onProceed` isn’t called.
    LeaveGuard.leavePage({ isDirty }).then(
      () => {
        // Has to come before `onProceed`. `flushSync` renders at once, so the page no longer
        // counts as changed when the navigation starts.
        leaveChanges();
        onProceed();
      },
      () => {},
    );
  });

  /** Reads the latest state: guided analysis calls this function long after its panel has opened. */
  const getIsDirty = useEvent(() => isContentDirty);

  // All three are undefined until the view is loaded, so whatever uses them has to allow for that.
  const { reportData, pivotView, exportSettings } = data ?? {};
  const viewName = data?.storedView.name;
  // Guided analysis names a view like the question that it answers, which is above the table already.
  const isViewNamed =
    settingsId !== SYSTEM_DEFAULT_VIEW_ID && viewName !== pivotView?.header?.title?.value;
  // For example, “Time off” and a view “Mine” give “Time off – Mine”. For the standard view, the
  // second entry is false and is filtered out, which leaves “Time off”. A title from the props
  // takes precedence over the loaded one.
  const title = [reportTitle || reportData?.reportTitle, isViewNamed && viewName]
    .filter(Boolean)
    .join(' – ');
  // False both before loading and for a view with 0 rows. The rendering below tells the two apart
  // by `data`.
  const hasRows = Boolean(reportData?.data.rowCount);
  const isInHost = classicHost.isInClassicHost();
  const hasQuestions = Boolean(reportData?.templates.length);
  const guidedAnalysis = {
    reportKey,
    onGetIsDirtyOrFilterChanged: getIsDirty,
    onCustomNavigateWithDirtyCheck: leaveWithCheck,
  };

  // Saves the table as it is now, with its unsaved changes, together with the shown charts. Does
  // nothing until the table and the data exist.
  const saveViewAs = () => {
    if (!tableApi || !data) return;
    // Read at the click, before the code of the dialog has been loaded, so the dialog gets the
    // state that the user chose to save.
    const stored = tableApi.tableApiAdapterService.buildTableDataForSave();
    void openPart(import('./openSaveViewAs'), ({ openSaveViewAs }) =>
      openSaveViewAs({
        ...view,
        loadedView: data.storedView,
        table: stored,
        charts: shownCharts,
        // The new view contains the changes, so they no longer count as unsaved. This is cleared
        // first, since the page is about to be replaced by the saved view.
        onSaved: (savedId) => {
          leaveChanges();
          void replaceExploredView(savedId);
        },
      }),
    );
  };
  // Passes on the optional second argument too. Without it, `update` reloads the charts once the
  // change is stored.
  const updateCharts: UpdateCharts = useEvent((...change) => charts.update(...change));
  const manageCharts = () =>
    tableApi &&
    openManageCharts({
      tableApi,
      // A function instead of a list, so that the dialog can read the charts again after its own
      // changes.
      getCharts: () => charts.shown.value,
      maxChartsPerReport: MAX_CHARTS_PER_REPORT,
      // Skips the reload after each change, as `update` has already applied the change to the
      // shown charts.
      onUpdatePivotChart: (changes: readonly ChartChange[]) => charts.update(changes, false),
      onArrange: (settings) => charts.arrange(settings),
      onDelete: (ids) => charts.remove(ids),
    });
  // Only a visible chart can push another one aside. The replaced chart is hidden, not deleted,
  // and is shown again if the service refuses the new one.
  const saveChart = (chart: PivotChartRecord) => {
    const replaced = chart.visible ? findChartToReplace(shownCharts) : undefined;
    const saving = replaced ? charts.createInPlaceOf(replaced.id, chart) : charts.create(chart);
    const done = chart.visible ? 'reports.chartIsSaved' : 'reports.chartIsKept';
    // The message names the replaced chart, if there is one. A visible chart can then be scrolled
    // to by the id that the service gave it; a hidden one has no card on the page, so the user is
    // led to the list of charts instead.
    return saveWithProgress(saving, {
      progress: localize('reports.chartSaving'),
      done: replaced
        ? localize('reports.chartTookPlace', [viewName, replaced.name])
        : localize(done, [viewName]),
      next: chart.visible
        ? { label: localize('reports.showSavedChart'), open: (id) => showCard({ ...chart, id }) }
        : { label: localize('reports.manageExistingCharts'), open: manageCharts },
    });
  };

  // Shared by the header and the footer, so both offer the same actions under the same conditions.
  // Saving as a new view needs rows, and an empty table only passes if there is a saved one.
  // Resetting needs a changed table that isn’t empty and may be edited. Printing waits until the
  // report is completed.
  const actions = {
    icons: [
      hasQuestions && (
        <HeaderIcon key="guidedAnalysis">
          <GuidedAnalysisButton {...guidedAnalysis} />
        </HeaderIcon>
      ),
      !isInHost && (
        <HeaderIcon key="fullScreen">
          <PivotFullScreenButton
            isFullScreenApplied={fullScreen.isPageFullScreen}
            onToggle={() => toggleFullScreen('PAGE')}
          />
        </HeaderIcon>
      ),
    ],
    buttons: [
      <HeaderItem key="saveViewAs">
        <StyledButton
          label={localize('reports.saveViewAs')}
          disabled={!hasRows || (!table.savedTable && isPivotTableEmpty)}
          trackingId={EXPLORE_TRACKING_IDS.INSIGHTS_EXPLORER.SAVE_VIEW_AS}
          onClick={saveViewAs}
        />
      </HeaderItem>,
      !isLoading && (
        <HeaderItem key="viewReportData">
          <StyledButton
            label={localize('reports.viewReportData')}
            trackingId={EXPLORE_TRACKING_IDS.INSIGHTS_EXPLORER.VIEW_REPORT_DATA}
            onClick={() => openReportOfView(settingsId)}
          />
        </HeaderItem>
      ),
    ],
    collapsedChildren: [
      <StyledButton
        key="reset"
        label={localize('reports.reset')}
        disabled={isReadOnly || isPivotTableEmpty || !isContentDirty}
        onClick={table.askToReset}
      />,
      <StyledButton
        key="print"
        label={localize('reports.print')}
        disabled={!hasRows || !isReportCompleted || isPivotTableEmpty}
        onClick={() =>
          tableApi && page.current && void printExplorer(tableApi, page.current, title)
        }
      />,
    ],
  };

  // Without data, the progress or the failure is shown; with data but no rows, the reason for
  // that; otherwise the table and the charts. While the charts fill the screen, the table is only
  // hidden by a class and stays mounted, so it keeps its state. While the table fills the screen,
  // the list of charts is unmounted.
  return (
    <DesktopCompactOn>
      <PageLayout
        className="c-insights-explorer-page"
        isDisplayContentOnly={isTableFullScreen || isChartsFullScreen}
      >
        <Header title={title && localize('reports.insightExplorerTitle', [title])}>
          <Header.HeaderActions {...actions} />
        </Header>
        <Content>
          {!data && <ExplorerLoading {...loading} />}
          {data && !hasRows && <NothingToExplore {...data.pivotView.header} />}
          {reportData && pivotView && exportSettings && hasRows && tableApi && (
            <div
              ref={page}
              className={classNames('c-insights-explorer', isTableFullScreen && 'm-full-screen')}
            >
              {pivotView.header?.title && <HeaderOfAnswers {...pivotView.header} />}
              {reportData.data.rowCount < reportData.totalRows && (
                <InlineMessages>
                  <InlineMessages.Warning>
                    {describeRows('reports.notAllRowsLoaded', {
                      loaded: reportData.data.rowCount,
                      total: reportData.totalRows,
                    })}
                  </InlineMessages.Warning>
                </InlineMessages>
              )}
              <InsightsExplorerTableContainer
                classNames={isChartsFullScreen ? 'm-hidden' : undefined}
                tableApi={tableApi}
                exportSettings={exportSettings}
                isReadOnly={isReadOnly}
                isContentDirty={isContentDirty}
                isPivotTableEmpty={isPivotTableEmpty}
                spotlightId={spotlightId}
                onOpenGuidedAnalysis={
                  hasQuestions ? () => openGuidedAnalysis(guidedAnalysis) : undefined
                }
                charts={shownCharts}
                reportData={reportData.data}
                tableViewData={table.savedTable}
                viewType={table.viewType}
                onSetViewType={table.setViewType}
                isFullScreen={isTableFullScreen}
                onToggleFullScreen={() => toggleFullScreen('TABLE')}
                onSetIsContentDirty={table.setIsContentDirty}
                onSetIsPivotTableEmpty={table.setIsPivotTableEmpty}
                onSetIsReportCompleted={setIsReportCompleted}
                onToggleSpotlight={toggleSpotlight}
                onSavePivotTable={table.save}
                onSaveChart={saveChart}
              />
              {!isTableFullScreen && (
                <ChartsListContainer
                  tableApi={tableApi}
                  exportSettings={exportSettings}
                  isReadOnly={isReadOnly}
                  spotlightId={spotlightId}
                  charts={shownCharts}
                  isChartSettingsLoading={!canRenderCharts}
                  metaFields={reportData.metaFields}
                  formats={table.savedFormats}
                  isChartsListFullScreen={isChartsFullScreen}
                  onToggleIsChartsListFullScreen={() => toggleFullScreen('CHARTS')}
                  onToggleSpotlight={toggleSpotlight}
                  onUpdatePivotChart={updateCharts}
                  onSelectCharts={manageCharts}
                />
              )}
            </div>
          )}
        </Content>
        <Footer>
          <Footer.FooterActions {...actions} />
        </Footer>
      </PageLayout>
    </DesktopCompactOn>
  );
}

/** The oldest visible chart, if the page has no room for another one. */
function findChartToReplace(charts: readonly PivotChartRecord[]) {
  // Charts without an id are skipped, since they couldn’t be updated by it. Hidden charts take no
  // room and don’t count.
  const shown = charts.flatMap(({ id, name, visible }) =>
    visible && id !== undefined ? [{ id, name }] : [],
  );
  // The lowest id counts as the oldest. If there were room for three charts, the visible ids 4, 9
  // and 7 would give 4, while 9 and 7 alone would give undefined.
  return shown.length < MAX_CHARTS_PER_REPORT
    ? undefined
    : shown.reduce((oldest, chart) => (chart.id < oldest.id ? chart : oldest));
}

/**
 * Brings a saved chart into view. If its drawing isn’t on the page, there is nothing to scroll to.
 */
function showCard(chart: Pick<StoredChart, 'id' | 'chart'>) {
  const drawing = document.querySelector(getChartSelector(chart));
  // Focuses a button of the chart. Otherwise, the page would scroll back to the last focused button.
  focusWithoutScroll(drawing?.closest('li')?.querySelector('button:enabled'));
  // Comes after the focus, so that this scroll position is the final one.
  drawing?.scrollIntoView({ block: 'center' });
}

/** Stores the distance between the pivot explorer and the top of the page for the style sheet. */
const measureTop = (element: HTMLElement) =>
  element.style.setProperty(
    '--explorer-top',
    `${element.getBoundingClientRect().top + window.scrollY}px`,
  );

/** The chart that the user has highlighted, as long as it is visible. */
function useSpotlight(charts: readonly PivotChartRecord[]) {
  // Only the id is kept, and the chart is looked up in the current list at each rendering. A chart
  // that is removed or hidden thus loses the highlighting without any further call.
  const [chosenId, setChosenId] = useState<number>();
  // If this turns false, the state is reset during rendering. React allows this for a component’s
  // own state and renders again at once; the check for undefined keeps it from repeating
  // endlessly.
  const isShown = charts.some(({ id, visible }) => id === chosenId && visible);
  // Ends the highlighting of a hidden chart, so that it doesn't return when the chart is shown again.
  if (chosenId !== undefined && !isShown) setChosenId(undefined);
  // Choosing the highlighted chart again ends the highlighting, and choosing another one moves it.
  // With 5 highlighted, 5 gives undefined and 8 gives 8; a call without an id also ends it.
  return {
    spotlightId: isShown ? chosenId : undefined,
    toggleSpotlight: useEvent((id?: number) => setChosenId(id === chosenId ? undefined : id)),
  };
}

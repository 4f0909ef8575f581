/*
 * Renders the charts of a report view: messages on top, then a bar of actions, then the grid, a
 * spinner, a failure notice or a placeholder. ChartArea takes the report from one hook and passes
 * it to the hooks for the chart list, the filter and the side panels, so cards, panels and
 * messages all work on the same list. Which actions are possible is decided once in ChartArea and
 * travels down as callbacks that may be missing. Full screen has two flags, the browser's and the
 * layout's, and useFullScreen brings the two together.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { ChartPrintService } from '../../charts/cards/ChartPrintService';
import { ChartsViewMode } from '../../charts/cards/ChartsViewMode';
import { useLaidOutCards } from '../../charts/cards/useLaidOutCards';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Spinner } from '../../components/display/Spinner';
import { EmptyNotice } from '../../components/messages/EmptyNotice';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { SidePanelService } from '../../components/popups/SidePanelService';
import { classNames } from '../../core/dom/domUtils';
import { explainFailure } from '../../core/http/explainFailure';
import { useEvent, usePrevious } from '../../core/react/hooks/commonHooks';
import { useOwnedReport, useReport } from '../api/useReport';
import { SYSTEM_DEFAULT_VIEW_ID } from '../model/reportConstants';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import { ChartGrid } from './area/ChartGrid';
import { openNewChartForm } from './area/openChartForm';
import {
  type ChartsActions,
  ReportChartContainerActions,
} from './area/ReportChartContainerActions';
import { useChartColumns } from './area/useChartColumns';
import { useChartFilter } from './area/useChartFilter';
import { useChartList } from './area/useChartList';
import { useChartSuggestions } from './area/useChartSuggestions';
import { openManageCharts } from './manage/openManageCharts';
import type { ReportChartSetting } from './model/chartRecords';
import { layoutChartSettings } from './model/layoutChartSettings';
import { type ReportOfCharts, useReportOfCharts } from './useReportOfCharts';
import { withRunChartsButton } from './withRunChartsButton';
import './ReportChartContainer.css';
import './area/texts';
import '../../components/messages/texts';

interface ReportChartContainerProps {
  /**
   * Decides whether recommending is offered at all. Whether the offered button can be pressed
   * depends on the rights and on a request that is still running.
   */
  isRecommendedChartsEnabled: boolean;
  /** Whether the charts fill the whole window. */
  isChartFullScreen?: boolean;
  /**
   * The container keeps no full-screen state itself. It asks its owner for the change here and
   * follows isChartFullScreen.
   */
  setIsChartFullScreen?: (isFullScreen: boolean) => void;
  chartsViewMode?: ChartsViewMode;
  onChartsViewModeChange?: (mode: ChartsViewMode) => void;
}

/**
 * The browser's side of full screen. isFullScreenApplied can change without a click in this
 * component, so it must not be taken for isChartFullScreen, which only describes the layout.
 */
interface FullScreen {
  isFullScreenApplied: boolean;
  isFullScreenEnabled: boolean;
  onToggleFullScreen: () => void;
}

const UNDO_CHART_FILTER = '00a3b867-7379-4587-9da6-01cea5d91fd9';

/** The charts of a view. */
function ChartArea(props: ReportChartContainerProps & FullScreen) {
  const { chartsViewMode = ChartsViewMode.GRID, isChartFullScreen = false } = props;
  const { reportsFrameworkRef } = useOwnedReport();
  const report = useReportOfCharts();
  // A report without a limit gets infinity, so the comparison with the number of shown charts
  // below needs no special case.
  const { maxChartsPerReport = Number.POSITIVE_INFINITY } = report;
  // A deleted view counts as locked, since its report shows the charts of the system view.
  const isViewLocked = useReport(({ locked, isViewDeleted }) => locked || isViewDeleted);
  // In the system default view charts may be edited without an edit link. Any other view needs the
  // link, and links that are absent count as no right.
  const canEditChart = useReport(
    ({ settingsId, currentSettingsLinks }) =>
      settingsId === SYSTEM_DEFAULT_VIEW_ID || Boolean(currentSettingsLinks?.edit),
  );
  // Serves three purposes: its element is handed to the hook that counts the columns, and it takes
  // the focus after an undo and after leaving full screen.
  const root = useRef<HTMLDivElement>(null);
  const mostColumns = useChartColumns(root);
  // The list mode overrides the measured number: with room for three columns, a list still gets 1
  // and a grid gets 3.
  const columnCount = chartsViewMode === ChartsViewMode.LIST ? 1 : mostColumns;
  const list = useChartList(report);
  const filter = useChartFilter(report);
  const suggestions = useChartSuggestions(list.recommend);
  const toggleFullScreen = useFullScreen(props, root);

  const shown = useLaidOutCards(list.charts, columnCount, layoutChartSettings);
  const panels = usePanels(report, list);
  // Both conditions are needed: an edit right doesn't help in a locked view, and an unlocked view
  // still needs the right.
  const mayChange = canEditChart && !isViewLocked;
  // A missing callback means that the action is disabled. With a limit of 10 and 10 charts shown,
  // onCreate is undefined while onManage stays, so the user can still make room. onRecommend is
  // also missing while suggestions are loading, which prevents a second request.
  const actions: ChartsActions = {
    onCreate: mayChange && shown.length < maxChartsPerReport ? panels.openForm : undefined,
    onManage: mayChange ? panels.openManage : undefined,
    onRecommend: mayChange && !suggestions.isLoading ? suggestions.ask : undefined,
    isRecommendOffered: props.isRecommendedChartsEnabled,
  };
  // The pressed button belongs to a message that disappears once there is nothing left to undo.
  // Focusing the root keeps the keyboard position in the charts, its tabIndex of -1 makes that
  // possible without adding a tab stop, and preventScroll keeps the page where it is.
  const undo = () => {
    filter.undo();
    root.current?.focus({ preventScroll: true });
  };

  return (
    <div
      ref={root}
      tabIndex={-1}
      className={classNames('c-report-chart-container', isChartFullScreen && 'm-full-screen')}
    >
      <Messages
        list={list}
        undo={undo}
        canUndo={filter.canUndo}
        hasNothingToSuggest={suggestions.hasNone}
      />
      <ReportChartContainerActions
        {...actions}
        isViewLocked={isViewLocked}
        chartsViewMode={chartsViewMode}
        isChartFullScreen={isChartFullScreen}
        isFullScreenEnabled={props.isFullScreenEnabled}
        onViewModeChange={(mode) => props.onChartsViewModeChange?.(mode)}
        onToggleFullScreen={toggleFullScreen}
        onPrint={() =>
          ChartPrintService.printChartsByReportRef({
            viewMode: 'CHARTS',
            reportsFrameworkRef,
          })
        }
      />
      <Content list={list} actions={actions} hasCharts={shown.length > 0}>
        <ChartGrid
          columnCount={columnCount}
          chartsViewMode={chartsViewMode}
          charts={shown}
          isLoadingContent={list.isLoadingContent}
          createdId={panels.createdId}
          card={{
            ...pickRunInputs(report),
            isViewLocked,
            settingsId: report.settingsId,
            runCount: list.runCount,
            isReadyToLoadData: report.isReadyToLoadData && list.isOfThisView,
            isLoadingContent: list.isLoadingContent,
            visibleChartsLength: shown.length,
            chartSelectors: report.chartSelectors,
            onApplyGlobalFilters: report.onApplyGlobalFilters,
            onColumnFilterChange: filter.apply,
            onWrite: list.write,
            onCreate: list.create,
            onUpdate: list.edit,
            onClone: list.clone,
            onDelete: list.remove,
            onReload: list.load,
            onCancel: panels.close,
            // A resize is passed on with the current number of columns, because the same drag
            // means something else in a grid of two columns than in one of four.
            onChartResize: (resize) => list.resize(columnCount, resize),
          }}
        />
      </Content>
    </div>
  );
}

/**
 * Picks by name what the cards need to run their charts. Spreading the whole report instead would
 * also hand them members that ChartArea replaces or leaves out on purpose, such as the report's
 * own onColumnFilterChange, so a new input has to be added here to reach the cards.
 */
const pickRunInputs = (report: ReportOfCharts) => ({
  reportId: report.reportId,
  fields: report.fields,
  columns: report.columns,
  selectors: report.selectors,
  filters: report.filters,
  customFilter: report.customFilter,
  parameters: report.parameters,
  chartTypes: report.chartTypes,
  isRowActionsEnabled: report.isRowActionsEnabled,
  onPreExecuteReport: report.onPreExecuteReport,
});

type ChartList = ReturnType<typeof useChartList>;

interface MessagesProps {
  /**
   * Two failures live in the list: `failure` is shown here as a warning that can be dismissed,
   * while `loadFailure` is left to Content.
   */
  list: ChartList;
  canUndo: boolean;
  undo: () => void;
  hasNothingToSuggest: boolean;
}

function Messages({ list, canUndo, undo, hasNothingToSuggest }: MessagesProps) {
  // Returns early so that no empty message box is left above the charts. The three messages are
  // independent of each other and can appear together.
  if (!canUndo && !hasNothingToSuggest && !list.failure) return null;
  return (
    <InlineMessages hasRoundedCorners className="c-report-chart-container__messages">
      {Boolean(list.failure) && (
        <InlineMessages.Warning onDismiss={list.dismissFailure}>
          {explainFailure(list.failure).join(' ')}
        </InlineMessages.Warning>
      )}
      {canUndo && (
        <InlineMessages.Info>
          {localize('reports.undoChartFilter')}{' '}
          <button
            type="button"
            className="btn-inline"
            data-tracking-id={UNDO_CHART_FILTER}
            onClick={undo}
          >
            {localize('actions.undoChartFilterAction')}
          </button>
          ?
        </InlineMessages.Info>
      )}
      {hasNothingToSuggest && (
        <InlineMessages.Info>{localize('reports.noChartsToRecommend')}</InlineMessages.Info>
      )}
    </InlineMessages>
  );
}

interface ContentProps {
  list: ChartList;
  actions: ChartsActions;
  hasCharts: boolean;
  children: ReactNode;
}

/**
 * Chooses what stands below the bar, and the order of the checks matters. Charts win over
 * everything else, so they stay visible during a reload or after one that failed. The placeholder
 * comes last, since only then is it known that the view has no charts to show.
 */
function Content({ list, actions, hasCharts, children }: ContentProps) {
  if (hasCharts) return children;
  // Has to come before the placeholder, or a view would claim to have no charts while they are
  // still on their way.
  if (list.isLoadingContent) return <Spinner />;
  if (list.loadFailure) {
    return (
      <FailureNotice title={localize('core.notLoaded')} onTryAgain={() => list.load()}>
        {explainFailure(list.loadFailure).join(' ')}
      </FailureNotice>
    );
  }
  return <NoChartsPlaceholder {...actions} />;
}

const NO_CHARTS_PLACEHOLDER_TRACKING_IDS = {
  CREATE_CHART: 'f23f0f7f-b895-4c4f-9ced-902cf05c37ec',
  RECOMMEND_CHART: 'f33d80d1-fd33-4daa-aa41-2599fd5cd09e',
};

/**
 * Uses the same callbacks as the bar, so both places agree on what is possible. Buttons without a
 * callback are disabled but stay visible, except that recommending disappears when it isn't
 * offered.
 */
const NoChartsPlaceholder = ({ onCreate, onRecommend, isRecommendOffered }: ChartsActions) => (
  <EmptyNotice
    illustration="pie-chart"
    className="c-no-charts-placeholder"
    buttons={
      <>
        <StyledButton
          primary
          disabled={!onCreate}
          trackingId={NO_CHARTS_PLACEHOLDER_TRACKING_IDS.CREATE_CHART}
          onClick={onCreate}
        >
          {localize('reports.createChart')}
        </StyledButton>
        {isRecommendOffered && (
          <StyledButton
            disabled={!onRecommend}
            trackingId={NO_CHARTS_PLACEHOLDER_TRACKING_IDS.RECOMMEND_CHART}
            onClick={onRecommend}
          >
            {localize('reports.recommendCharts')}
          </StyledButton>
        )}
      </>
    }
  >
    {localize('reports.reportHub.createReport.chartsDescription')}
  </EmptyNotice>
);

/** Opens the side panels with the form for a chart and with the list of charts. */
function usePanels(report: ReportOfCharts, list: ChartList) {
  const owned = useOwnedReport();
  // Keeps the id of the chart last created through the form, until another one is created. The
  // grid uses it to find the card to scroll to.
  const [createdId, setCreatedId] = useState<ReportChartSetting['id']>();
  const close = () => SidePanelService.close();
  const openForm = useEvent(() =>
    openNewChartForm(owned, {
      onWrite: list.write,
      onApplyGlobalFilters: report.onApplyGlobalFilters,
      onColumnFilterChange: report.onColumnFilterChange,
      // The id is stored before the list receives the chart, so that the grid can recognise the
      // new card when it renders it. The result of list.create is returned for the form to wait
      // on.
      onCreate: async (created) => {
        setCreatedId(created.id);
        return list.create(created);
      },
      onClone: list.clone,
    }),
  );
  // Passes list.create directly, so a chart created from this panel doesn't set createdId and
  // isn't scrolled to. Note also that onUpdate is list.update here and onEdit is list.edit,
  // whereas the cards receive list.edit as their onUpdate.
  const openManage = useEvent(() =>
    openManageCharts(() => ({
      reportId: report.reportId,
      settingsId: report.settingsId,
      fields: report.fields,
      columns: report.columns,
      selectors: report.selectors,
      chartTypes: report.chartTypes,
      chartSelectors: report.chartSelectors,
      getChartSettings: list.getCharts,
      maxChartsPerReport: report.maxChartsPerReport,
      onWrite: list.write,
      onCreate: list.create,
      onClone: list.clone,
      onEdit: list.edit,
      onUpdate: list.update,
      onCancel: close,
    })),
  );
  return { createdId, openForm, openManage, close };
}

/** Shows the charts in the whole window, and the window in full screen. */
function useFullScreen(
  {
    isChartFullScreen = false,
    setIsChartFullScreen,
    isFullScreenApplied,
    onToggleFullScreen,
  }: ReportChartContainerProps & FullScreen,
  root: RefObject<HTMLElement | null>,
) {
  const wasApplied = usePrevious(isFullScreenApplied);
  // Reacts only to the change from applied to not applied. Checking just for "not applied" would
  // also reset the layout on the first render and before the browser has entered full screen.
  useEffect(() => {
    // The user has left full screen with Escape, or through the browser.
    if (wasApplied && !isFullScreenApplied) setIsChartFullScreen?.(false);
  }, [wasApplied, isFullScreenApplied, setIsChartFullScreen]);
  const wasFull = usePrevious(isChartFullScreen);
  useEffect(() => {
    // Whether the focus was on a button that exists only in full screen, and was lost with it.
    const isLost = wasFull && !isChartFullScreen && document.activeElement === document.body;
    // The browser falls back to the body when the focused element is removed. If the user has
    // already focused something else, that focus is left alone.
    if (isLost) root.current?.focus({ preventScroll: true });
  }, [wasFull, isChartFullScreen, root]);
  // From the normal state both flags are false, so the browser is toggled and the layout flag
  // becomes true. If the browser is already in full screen but the charts aren't, the flags differ
  // and only the layout changes.
  return () => {
    // Toggles the browser's full screen only if its state has to change.
    if (isFullScreenApplied === isChartFullScreen) onToggleFullScreen();
    setIsChartFullScreen?.(!isChartFullScreen);
  };
}

/**
 * The cast removes the FullScreen props from the public type, because callers aren't meant to pass
 * them: they come from withFullScreenAPI.
 */
export const ReportChartContainer = withRunChartsButton()(
  withFullScreenAPI(ChartArea) as (props: ReportChartContainerProps) => ReactNode,
);

/*
 * Draws a chart's card and connects its menu to dialogs, the form and the callbacks of the report.
 * Hiding and deleting ask first; hiding then waits for `onUpdate` behind a spinner, while deleting
 * is handed to `onDelete`. Clicks on a category travel the other way and become column filters of
 * the report. The body shows either the chart or, if loading failed, the reasons with a way to try
 * again.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { ChartCard } from '../../charts/cards/ChartCard';
import { Spinner } from '../../components/display/Spinner';
import { Tag } from '../../components/display/Tag';
import { messageModals } from '../../components/modals/messageModals';
import { questionModals } from '../../components/modals/questionModals';
import { explainFailure } from '../../core/http/explainFailure';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { openChartForm } from './area/openChartForm';
import { ChartSettingTransformer } from './model/ChartSettingTransformer';
import { isRecommendedChart, isSystemDefinedChart } from './model/chartConstants';
import type { ReportChartSetting } from './model/chartRecords';
import type { ChartResizePayload } from './model/layoutChartSettings';
import { SystemDefinedChartTooltip } from './SystemDefinedChartTooltip';
import type { ChartFormProps } from './settings/CreateReportChartSettingsContainer';
import type { ReportOfCharts } from './useReportOfCharts';
import { ChartContainer, type ChartContainerProps, getDrawnHeight } from './view/ChartContainer';
import { ChartWrapper } from './view/ChartWrapper';
import { type ClickedChartCategory, categoriesToColumnFilters } from './view/chartCategoryFilters';
import { prepareChartSelectors } from './view/prepareChartSelectors';
import { ReportChartCardActions } from './view/ReportChartCardActions';
import './view/texts';

/**
 * Optional for a card: without `onColumnFilterChange`, for example, categories get no click
 * handler.
 */
type OfReport = 'chartSelectors' | 'onApplyGlobalFilters' | 'onColumnFilterChange';

/**
 * Leaves out what the card sets itself, such as the click handler, and what it takes in another
 * form, such as the id.
 */
export interface ReportChartCardProps
  extends Omit<
      ChartContainerProps,
      'reportId' | 'onChartCategoryClick' | 'isSingleChartMode' | 'chartContainerRef' | 'dashboard'
    >,
    Partial<Pick<ReportOfCharts, OfReport>>,
    Pick<ChartFormProps, 'settingsId' | 'onWrite' | 'onCreate' | 'onClone' | 'onCancel'> {
  /**
   * A number is accepted, too; the chart and the form get it as a string.
   */
  reportId: string | number;
  visibleChartsLength: number;
  /** Whether the chart is loading again. It stays visible meanwhile. */
  isLoadingContent?: boolean;
  isViewLocked?: boolean;
  /** Whether the page around the chart stores its changes, and not the service. */
  isExternalChangeHandling?: boolean;
  /**
   * Gets only the changed charts. Its promise has to reject on failure, since that is how `hide`
   * learns of it.
   */
  onUpdate: (changes: ReportChartSetting[]) => Promise<unknown>;
  /** Called with the address under which the service deletes the chart. */
  onDelete: (url?: string) => void;
  onChartResize?: (resize?: ChartResizePayload) => void;
  setIsFilterFromChart?: (isFromChart: boolean) => void;
  /** Tries again to load a chart that couldn't be loaded. */
  onReload?: () => void;
}

/** One chart of a report, with its title and all that can be done with it. */
export function ReportChartCardContainer(props: ReportChartCardProps) {
  const { chartSetting, isExternalChangeHandling = false, onColumnFilterChange } = props;
  const [isHiding, setIsHiding] = useState(false);
  // If the page stores the charts itself, the user can change system-defined charts, too.
  const isSystemDefined = isSystemDefinedChart(chartSetting.id) && !isExternalChangeHandling;
  // Serves both the edit action and the tooltip's offer to save a copy of a system-defined chart.
  const edit = () => openChartForm(toFormProps(props));

  // Sends a copy of the chart with `visible` off and leaves the prop alone. After a refusal the
  // card therefore shows the same chart as before.
  const hide = async () => {
    setIsHiding(true);
    try {
      await props.onUpdate([{ ...chartSetting, visible: false }]);
    } catch (error) {
      // A failure may have several messages, which are joined into one text. The error ends here,
      // so the dialog's `onOk` doesn't reject.
      messageModals.error({ content: explainFailure(error).join(' ') });
    } finally {
      // Runs after success as well, so a card that is still mounted doesn't stay a spinner.
      setIsHiding(false);
    }
  };
  const askToHide = () =>
    questionModals.confirm({
      id: 'hide_chart_confirmation',
      title: localize('reports.hideChartConfirmTitle'),
      content: localize('reports.hideChartConfirmMessage'),
      okLabel: localize('core.hide'),
      onOk: hide,
    });
  const askToDelete = () =>
    questionModals.confirm({
      id: 'delete_chart_confirmation',
      title: localize('reports.deleteChartConfirmTitle'),
      content: localize('reports.deleteChartConfirmMessage'),
      okLabel: localize('actions.delete'),
      // A chart without links passes undefined, which `onDelete` has to accept.
      onOk: () => props.onDelete(chartSetting._links?.delete),
    });
  // Turns the clicked categories into filters, together with those that the chart's own selectors
  // yield.
  const handleCategoryClick = useEvent((clicked: ClickedChartCategory[]) => {
    // Both kinds go out in a single call, the chart's own first, so the report gets them as one
    // change.
    onColumnFilterChange?.([
      ...ChartSettingTransformer.getSuccessionProfileFilters(chartSetting.selectors),
      ...categoriesToColumnFilters(clicked),
    ]);
    // Tells the page that the filters came from a chart, after they have been handed over.
    props.setIsFilterFromChart?.(true);
  });

  // Must stay below all hooks: returning earlier would change their number between renders, which
  // React doesn't allow.
  if (isHiding) return <Spinner />;
  return (
    <ChartCard
      title={chartSetting.chart_title}
      renderTitleRightElement={
        isSystemDefined ? () => <SystemDefinedChartTooltip onSaveCopy={edit} /> : undefined
      }
      renderTag={
        isRecommendedChart(chartSetting)
          ? () => (
              <Tag
                label={localize('reports.recommendedChart')}
                modifiers="m-small m-miscellaneous m-violet-lighter"
              />
            )
          : undefined
      }
      renderActions={() => (
        <ReportChartCardActions
          chartSetting={chartSetting}
          isSystemDefined={isSystemDefined}
          isViewLocked={props.isViewLocked}
          visibleChartsLength={props.visibleChartsLength}
          onChartResize={props.onChartResize}
          onEdit={edit}
          onHide={isExternalChangeHandling ? undefined : askToHide}
          onDelete={askToDelete}
        />
      )}
    >
      <Body {...props} onChartCategoryClick={onColumnFilterChange && handleCategoryClick} />
    </ChartCard>
  );
}

/**
 * Takes `onReload` and `isLoadingContent` out of the props, as only the failure view uses them.
 */
function Body({
  onReload,
  isLoadingContent = false,
  ...props
}: ReportChartCardProps & Pick<ChartContainerProps, 'onChartCategoryClick'>) {
  const { chartSetting, reportId } = props;
  // A recorded failure decides alone: `ChartContainer` isn't mounted then, and the wrapper gets
  // the height the chart would be drawn with.
  if (!chartSetting.loadFailure) return <ChartContainer {...props} reportId={String(reportId)} />;
  return (
    <ChartWrapper
      chartSetting={chartSetting}
      errors={explainFailure(chartSetting.loadFailure)}
      isLoadingContent={isLoadingContent}
      height={getDrawnHeight(chartSetting)}
      onTryAgain={onReload}
    />
  );
}

/**
 * Picks the form's props one by one. The three lists are copied, so the form can reorder its own
 * without touching the card's, though their items are shared. A missing list stays undefined. The
 * chart's selectors and those of the report are combined by `prepareChartSelectors`.
 */
const toFormProps = (props: ReportChartCardProps): ChartFormProps => ({
  reportId: String(props.reportId),
  settingsId: props.settingsId,
  fields: props.fields,
  columns: props.columns && [...props.columns],
  selectors: props.selectors && [...props.selectors],
  chartTypes: props.chartTypes && [...props.chartTypes],
  chartSetting: props.chartSetting,
  chartSelectors: prepareChartSelectors(props.chartSetting.selectors, props.chartSelectors),
  isExternalChangeHandling: props.isExternalChangeHandling,
  onApplyGlobalFilters: props.onApplyGlobalFilters,
  onWrite: props.onWrite,
  onCreate: props.onCreate,
  onUpdate: props.onUpdate,
  onClone: props.onClone,
  onCancel: props.onCancel,
});

/*
 * Builds the menu on a chart's card and carries out what is chosen there. `listChartMenuItems`
 * decides which entries to offer, and each choice comes back through `act`, which passes it to a
 * dialog, a panel, the spotlight or an export. Changes to the chart leave through
 * `onUpdatePivotChart`, always with the chart's `id`.
 */
import { localize } from '@tovu/i18n';
import { CardActions } from '../../charts/cards/CardActions';
import { questionModals } from '../../components/modals/questionModals';
import { openChartSettings } from '../chartSettings/openChartSettings';
import type { TableExportType } from '../contract/TableApi';
import { followExport } from '../files/followExport';
import { openFormatChartMetrics } from '../popups/formats/openFormatMetrics';
import type { ChartModel } from '../rules/chartModel';
import { sanitizeFileName } from '../rules/exportTitles';
import { hasActiveMeasure } from '../rules/measureUtils';
import { chartLayout } from './chartLayout';
import { type ChartMenuAction, listChartMenuItems } from './chartMenuItems';
import type { ExploreChartCardProps } from './ExploreChartCard';
import { exportChart, exportChartGrid } from './exportChart';
import { getChartSelector } from './getChartSelector';
import { tellFailure } from './tellFailure';
import './texts';

interface ChartCardMenuProps extends ExploreChartCardProps {
  /** `undefined` until the chart has data. */
  chartModel?: ChartModel;
  /** Whether the chart's card shows a message instead of the chart. */
  isShowMessage: boolean;
  /**
   * Whether the card shows the numbers as a table. Exports depend on it.
   */
  isGrid: boolean;
}

export function ChartCardMenu({ chartModel, isShowMessage, isGrid, ...card }: ChartCardMenuProps) {
  const { chart, tableApi, isReadOnly, isSpotlighted, exportSettings, onUpdatePivotChart } = card;
  const { id, name } = chart;

  const remove = () =>
    questionModals.confirm({
      title: localize('reports.removeChartConfirmTitle'),
      content: localize('reports.removeChartConfirmMessage'),
      okLabel: localize('core.yes'),
      // Removing just sets `visible` to false; the chart's record isn't deleted here.
      // `tellFailure` takes the promise, as nothing awaits it.
      onOk: () => void tellFailure(onUpdatePivotChart([{ id, visible: false }])),
    });
  // Does nothing until the chart has data, because the popup needs the model.
  const formatMetrics = () =>
    chartModel &&
    openFormatChartMetrics({
      allMeasures: tableApi.getAllMeasures(),
      chartModel,
      onSave: (changes) => onUpdatePivotChart([{ id, ...changes }]),
    });
  const edit = () =>
    openChartSettings({
      chart,
      tableApi,
      // The panel reports a list, of which the first change is used. `id` comes last so that it
      // wins over an `id` inside the change.
      onUpdatePivotChart: ([changes]) => onUpdatePivotChart([{ ...changes, id }]),
    });
  const save = (type: TableExportType) => {
    if (!chartModel) return;
    // A name of which nothing is left after sanitizing would give a file without a name.
    const file = sanitizeFileName(name) || 'chart';
    // A picture needs the drawn chart. `IMAGE` thus goes to `exportChart` while the chart is
    // shown, but to `exportChartGrid` once the card shows a table; `CSV` goes to the grid export
    // in both cases.
    const isPicture = !isGrid && (type === 'HTML' || type === 'IMAGE');
    void followExport(
      isPicture
        ? exportChart({
            type,
            name: file,
            chartType: chartModel.chartType,
            selector: getChartSelector(chart),
          })
        : exportChartGrid({ type, chartId: id, chartModel, name: file }),
    );
  };
  // What remains for the last branch are the export types. If an action of another kind is added
  // without a branch, `save(action)` no longer compiles. For the spotlight, `undefined` means that
  // no chart has it.
  const act = (action: ChartMenuAction) => {
    if (action === 'EDIT') void edit();
    else if (action === 'FORMAT_METRICS') void formatMetrics();
    else if (action === 'REMOVE') remove();
    else if (action === 'SPOTLIGHT') card.onToggleSpotlight(isSpotlighted ? undefined : id);
    else save(action);
  };

  return (
    <CardActions
      ariaLabel={localize('charts.actions', [name])}
      isWidthResizeDisabled={!card.isDisplayAdjustWidthButton}
      buttonsConfig={isReadOnly ? null : chartLayout.listSizeButtons(chart, card.onChartResize)}
      listItems={(onAdjustSize) =>
        listChartMenuItems({
          isReadOnly,
          isGrid,
          isSpotlighted,
          isShowMessage,
          exportSettings,
          onAdjustSize,
          canFormatMetrics: Boolean(
            chartModel && hasActiveMeasure(chartModel.allMetrics, chartModel.chartMetrics),
          ),
          onAction: act,
        })
      }
    />
  );
}

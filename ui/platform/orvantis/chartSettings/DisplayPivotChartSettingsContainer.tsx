/*
 * Lets the user arrange a view's charts in a draft that is stored only on save, while editing or
 * deleting a chart takes effect at once. The draft is a pair: stored holds the charts as last
 * read, and charts holds them as the user has moved and hidden them. After an edit or a deletion,
 * the charts are read again through getCharts and followList brings the draft up to date with
 * them. Saving hands the id, position and visibility of each chart in the draft to onArrange.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import {
  type ChartId,
  followList,
  isChartSelected,
  isListChanged,
  moveSelection,
} from '../../charts/manage/chartSettingsListUtils';
import { ManageChartsPanel, type ManagedChart } from '../../charts/manage/ManageChartsPanel';
import type { InlineMessageItem } from '../../components/messages/messageKinds';
import { questionModals } from '../../components/modals/questionModals';
import { type EditedPopupProps, useEditedPopup } from '../../components/popups/useEditedPopup';
import { explainFailure } from '../../core/http/explainFailure';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { PivotChartRecord } from '../contract/chartRecords';
import type { ChartsViewSettings } from '../contract/explorerRecords';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import type { ChartSettingsProps } from './EditPanelContainer';
import { openChartSettings } from './openChartSettings';
import './texts';

/**
 * Selecting, deleting and arranging all go by id, so records without one are dropped when the
 * charts are read.
 */
type Charts = readonly (PivotChartRecord & { id: number })[];

export interface ManageChartsProps
  extends Pick<ChartSettingsProps, 'tableApi' | 'onUpdatePivotChart'> {
  /** Returns the view's charts in the order in which they are shown. */
  getCharts: () => readonly PivotChartRecord[];
  /**
   * Limits the visible charts, not the length of the list: with 2, four charts of which two are
   * shown can be saved, but not with three shown.
   */
  maxChartsPerReport: number;
  /** Stores the order and the visibility of the charts. */
  onArrange: (settings: ChartsViewSettings['chartsViewSettings']) => Promise<unknown>;
  onDelete: (ids: readonly number[]) => Promise<unknown>;
}

/** The panel for a chart has its own id, so that the list of charts stays open below it. */
const EDIT_PANEL_ID = 'chart_of_list';

/** Shows, hides, sorts and deletes the charts of a view. */
export function DisplayPivotChartSettingsContainer({
  getCharts,
  tableApi,
  maxChartsPerReport,
  onUpdatePivotChart,
  onArrange,
  onDelete,
  ...popupProps
}: ManageChartsProps & EditedPopupProps) {
  // A function and not a constant, because the charts must be read anew after each update or
  // deletion.
  const readCharts = (): Charts => getCharts().filter((chart) => hasId(chart));
  // Both halves start as the same array, so a list that has just been opened has nothing to save.
  const [list, setList] = useState(() => {
    const stored = readCharts();
    return { stored, charts: stored };
  });
  const [selectedIds, setSelectedIds] = useState<ChartId[]>([]);
  const [message, setMessage] = useState<InlineMessageItem>();
  const [isDeleting, setIsDeleting] = useState(false);
  const popup = useEditedPopup(popupProps, isListChanged(list));
  const { charts } = list;
  // Replaces charts but leaves stored alone, so that the two can be compared to find unsaved
  // changes.
  const change = (getChanged: (old: Charts) => Charts) =>
    setList((old) => ({ ...old, charts: getChanged(old.charts) }));

  const openChart = useEvent((id: ChartId) => {
    // Takes the chart as it is stored and not from the draft, so a visibility that isn't saved yet
    // doesn't get into the edit panel. If the chart no longer exists, nothing opens.
    const chart = readCharts().find((one) => one.id === id);
    if (!chart) return;
    openChartSettings(
      {
        chart,
        tableApi,
        // The list is read only after the update has finished, as getCharts could still return the
        // old chart before. A rejection skips the reading and passes on to the edit panel.
        async onUpdatePivotChart(changes) {
          await onUpdatePivotChart(changes);
          setList((old) => followList(old, readCharts()));
        },
      },
      EDIT_PANEL_ID,
    );
  });

  async function removeSelected() {
    setIsDeleting(true);
    setMessage(undefined);
    try {
      await onDelete(
        charts.filter((chart) => isChartSelected(chart, selectedIds)).map(({ id }) => id),
      );
      // Read once for two uses: to update the draft and to see whether a chart is left.
      const left = readCharts();
      setList((old) => followList(old, left));
      setSelectedIds([]);
      // Without charts there is nothing to arrange, so the popup closes through cancel and
      // onArrange isn't called.
      if (!left.length) popup.cancel();
    } catch (error) {
      // After a failed deletion the selection stays, so the user can try again without ticking the
      // charts anew.
      const reason = explainFailure(error).join(' ');
      setMessage({
        id: 'failure',
        type: 'error',
        message: reason,
        onDismiss: () => setMessage(undefined),
      });
    } finally {
      setIsDeleting(false);
    }
  }
  const askToDelete = () =>
    questionModals.confirm({
      id: 'delete_chart_confirmation',
      title: localize('reports.deletePivotChartsConfirmTitle'),
      content: localize('reports.deletePivotChartConfirmMessage'),
      onOk: removeSelected,
    });
  // The position in the draft becomes the orderIndex, counted from 0: in the order 1, 3, 2, chart
  // 3 gets 1. Hidden charts are sent too, with visible set to false, and so keep their place.
  const save = () =>
    popup.apply(() =>
      onArrange(
        charts.map((chart, orderIndex) => ({ id: chart.id, orderIndex, visible: isShown(chart) })),
      ),
    );

  return (
    <ManageChartsPanel
      title={localize('reports.manageExistingCharts')}
      charts={useMemo(() => charts.map(toManagedChart), [charts])}
      selectedIds={selectedIds}
      popup={popup}
      isDeleting={isDeleting}
      message={message}
      maxChartsPerReport={maxChartsPerReport}
      isSaveDisabled={!charts.length || charts.filter(isShown).length > maxChartsPerReport}
      trackingIds={TRACKING_IDS}
      onSelect={setSelectedIds}
      onDisplayChange={useEvent((id, visible) =>
        change((old) => old.map((chart) => (chart.id === id ? { ...chart, visible } : chart))),
      )}
      onMove={(by) => change((old) => moveSelection(old, selectedIds, by))}
      onDelete={askToDelete}
      onOpen={openChart}
      onSave={save}
    />
  );
}

const TRACKING_IDS = { open: '76a72b3c-0084-49bb-8c97-c4b8e74ce6a0' };

/**
 * Compares with undefined and doesn't test for truthiness, so that an id of 0 counts as an id.
 */
const hasId = (chart: PivotChartRecord): chart is Charts[number] => chart.id !== undefined;
/**
 * A chart whose visible is missing counts as hidden.
 */
const isShown = ({ visible }: PivotChartRecord) => Boolean(visible);

/**
 * The label for screen readers puts the type before the name, such as “Horizontal bar Chart 1”,
 * because the icon alone doesn't tell them the type.
 */
function toManagedChart(chart: Charts[number]): ManagedChart {
  const { icon, displayName } = PIVOT_CHART_TYPE_CONFIG[chart.chart.type];
  return {
    id: chart.id,
    title: chart.name,
    icon,
    isShown: isShown(chart),
    ariaLabel: `${displayName} ${chart.name}`,
  };
}

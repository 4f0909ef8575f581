/*
 * Shows a panel in which the charts of a report's view are ordered, shown, hidden and deleted.
 * Moving and toggling change a local copy of the list, which Save passes to `onUpdate` with no
 * removed charts. Deleting calls `onUpdate` at once, after a confirmation, and replaces the list
 * with the service's answer. Adding or opening a chart starts the chart form in a second panel,
 * whose writes go straight to the callbacks of the page. After such a write the list is read again
 * through `getChartSettings` and merged with what the user hasn't saved yet.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { ALL_CHART_TYPE_CONFIGS } from '../../../charts/chartTypeCatalog';
import {
  type ChartId,
  followList,
  isChartSelected,
  isListChanged,
  moveSelection,
} from '../../../charts/manage/chartSettingsListUtils';
import { ManageChartsPanel, type ManagedChart } from '../../../charts/manage/ManageChartsPanel';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { questionModals } from '../../../components/modals/questionModals';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { openChartForm } from '../area/openChartForm';
import { isShown } from '../area/ReportChartLayoutService';
import type { ChartsMessage } from '../data/ReportChartSettingsService';
import { isSystemDefinedChart } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';
import { SystemDefinedChartTooltip } from '../SystemDefinedChartTooltip';
import type { ChartFormProps } from '../settings/CreateReportChartSettingsContainer';
import { prepareChartSelectors } from '../view/prepareChartSelectors';
import './texts';

type Charts = readonly ReportChartSetting[];

export interface ManageChartsProps
  extends Pick<
    ChartFormProps,
    | 'reportId'
    | 'settingsId'
    | 'fields'
    | 'columns'
    | 'selectors'
    | 'chartTypes'
    | 'chartSelectors'
    | 'onWrite'
    | 'onCreate'
    | 'onClone'
  > {
  /** Returns the view's current charts, including those changed since the list of charts was opened. */
  getChartSettings: () => Charts;
  /**
   * Without a number the limit is infinite, so the panel has no maximum to compare with.
   */
  maxChartsPerReport?: number;
  /**
   * Stores a chart that was changed in the form. The result is ignored, because the list is read
   * again through `getChartSettings` once the promise settles.
   */
  onEdit: (charts: ReportChartSetting[]) => Promise<unknown>;
  /** Stores the order and visibility of the charts, and deletes the removed ones. */
  onUpdate: (
    kept: Charts,
    removed: Charts,
  ) => Promise<{ chartSettings: Charts; messages: ChartsMessage[] }>;
  onCancel: () => void;
}

/** The chart form's own panel id. With the default id, the form would replace the list of charts. */
const FORM_ID = 'chart_of_list';

/** The list in which the user shows, hides, sorts and deletes the charts of a report's view. */
export function DisplayReportChartSettingsContainer({
  getChartSettings,
  maxChartsPerReport = Number.POSITIVE_INFINITY,
  onCreate,
  onClone,
  onEdit,
  onUpdate,
  onCancel,
  ref,
  ...view
}: ManageChartsProps & Pick<EditedPopupProps, 'ref'>) {
  // `stored` is what the view holds and `charts` is what the user sees, with moves and toggles
  // that aren't saved. They share one state so that `followList` can work out both from the same
  // old value.
  const [list, setList] = useState(() => {
    const stored = getChartSettings();
    return { stored, charts: stored };
  });
  // Ids rather than positions, so the selection stays on the same charts while they move.
  const [selectedIds, setSelectedIds] = useState<ReportChartSetting['id'][]>([]);
  const [message, setMessage] = useState<InlineMessageItem>();
  const [isDeleting, setIsDeleting] = useState(false);
  // Tells the popup whether there are unsaved changes. With some, Escape leads to the question
  // about unsaved changes.
  const popup = useEditedPopup({ close: onCancel, ref }, isListChanged(list));
  const { charts } = list;
  // Replaces the visible list and leaves `stored` as it is, since the difference between them is
  // what Save has to write. The updater gets the latest list, so quick changes in a row build on
  // each other.
  const change = (getCharts: (old: Charts) => Charts) =>
    setList((old) => ({ ...old, charts: getCharts(old.charts) }));

  /** Updates the list of charts after a write: even if the write fails, a part of it may be stored. */
  const following =
    <Args extends unknown[]>(store?: (...args: Args) => Promise<unknown>) =>
    async (...args: Args) => {
      // There is no catch, so a failure still reaches the form that started the write. If the page
      // gives no callback, the list is just read again.
      try {
        await store?.(...args);
      } finally {
        setList((old) => followList(old, getChartSettings()));
      }
    };
  // Called without a chart, the form creates one. A chart made here starts hidden, so it can't
  // push a full view over its limit.
  const openForm = useEvent((chartSetting?: ReportChartSetting) =>
    openChartForm(
      {
        ...view,
        chartSetting,
        isCreatedChartVisible: false,
        // Copied, since the form writes the selected employees into these records.
        chartSelectors: chartSetting
          ? prepareChartSelectors(chartSetting.selectors, view.chartSelectors)
          : structuredClone(view.chartSelectors ?? []),
        onCreate: following(onCreate),
        onClone: following(onClone),
        onUpdate: following(onEdit),
        // Closes the form by its own id, which leaves the list below it open.
        onCancel: () => SidePanelService.close(FORM_ID),
      },
      FORM_ID,
    ),
  );

  // Passes the kept charts in their present order and visibility, so a deletion also stores moves
  // and toggles that weren't saved. If it fails, the list and the selection stay as they were and
  // the user can try again.
  async function removeSelected() {
    setIsDeleting(true);
    setMessage(undefined);
    const isSelected = (chart: ReportChartSetting) => isChartSelected(chart, selectedIds);
    try {
      const { chartSettings, messages } = await onUpdate(
        charts.filter((chart) => !isSelected(chart)),
        charts.filter(isSelected),
      );
      // The answer decides what is listed, not the request. If charts 1 and 2 are to be deleted
      // and the service returns chart 1, chart 1 stays and chart 2 goes. Both halves get the same
      // array, so nothing is left to save.
      setList({ stored: chartSettings, charts: chartSettings });
      setSelectedIds([]);
      if (messages.length) setMessage(toInlineMessage(messages));
    } catch (error) {
      setMessage({ id: 'failure', type: 'error', message: explainFailure(error).join(' ') });
    } finally {
      setIsDeleting(false);
    }
  }
  // One selected chart gives the texts of `deleteChart`; three give those of `deleteCharts`, with
  // the title “Delete 3 charts?”. Nothing is deleted before the user confirms.
  const askToDelete = () => {
    const count = selectedIds.length;
    const kind = count > 1 ? 'deleteCharts' : 'deleteChart';
    questionModals.confirm({
      id: 'delete_chart_confirmation',
      title: localize(`reports.${kind}ConfirmTitle`, [count]),
      content: localize(`reports.${kind}ConfirmMessage`),
      okLabel: localize('actions.delete'),
      onOk: removeSelected,
    });
  };

  // The form edits the stored chart, without visibility changes that aren't saved yet.
  const open = useEvent((id: ChartId) => openForm(list.stored.find((chart) => chart.id === id)));
  // Converted again when the charts change, but not when just the selection or the message does.
  const listed = useMemo(() => charts.map((chart) => toManagedChart(chart, open)), [charts, open]);
  return (
    <ManageChartsPanel
      title={localize('reports.manageCharts')}
      charts={listed}
      selectedIds={selectedIds}
      popup={popup}
      isDeleting={isDeleting}
      maxChartsPerReport={maxChartsPerReport}
      trackingIds={TRACKING_IDS}
      message={message && { ...message, onDismiss: () => setMessage(undefined) }}
      onSelect={setSelectedIds}
      onDisplayChange={useEvent((id, visible) =>
        change((old) => old.map((chart) => (chart.id === id ? { ...chart, visible } : chart))),
      )}
      onMove={(by) => change((old) => moveSelection(old, selectedIds, by))}
      onDelete={askToDelete}
      onAdd={() => openForm()}
      onOpen={open}
      onSave={() => popup.apply(() => onUpdate(charts, []))}
    />
  );
}

const TRACKING_IDS = {
  open: '9cff2f6f-af68-4404-aa71-c5550ed29dbf',
  remove: 'a2ac48ec-9d89-4467-9859-a0688829f510',
  cancel: '323cc77f-6a81-44f9-bfb6-0c295c930812',
  save: '98876363-fc08-4275-a195-d055741b42c8',
};

/**
 * Works out what the user may do with a chart. Chart -3 is locked and kept, and its note offers to
 * save a copy. Chart 5 with an update link but no delete link is editable and kept. If the system
 * has added chart 5, it isn't kept, so it can be selected for deletion even without that link.
 */
function toManagedChart(chart: ReportChartSetting, open: (id: ChartId) => void): ManagedChart {
  const { id, chart_title, chart_type, system, _links } = chart;
  const isSystemDefined = isSystemDefinedChart(id);
  return {
    id,
    title: chart_title,
    isShown: isShown(chart),
    icon: ALL_CHART_TYPE_CONFIGS.find((config) => config.id === chart_type)?.icon,
    isLocked: isSystemDefined || !_links?.update,
    // Users can try to delete charts that the system has added: the service says why it refuses.
    isKept: isSystemDefined || !(system || _links?.delete),
    note: isSystemDefined && <SystemDefinedChartTooltip onSaveCopy={() => open(id)} />,
  };
}

/** The service's messages about charts that it hasn't deleted. */
const toInlineMessage = (messages: readonly ChartsMessage[]): InlineMessageItem => ({
  id: 'skippedSystemChartsMessage',
  type: messages[0]?.severity?.toUpperCase() === 'ERROR' ? 'error' : 'warning',
  message: messages.map(({ text }) => text).join(' '),
});

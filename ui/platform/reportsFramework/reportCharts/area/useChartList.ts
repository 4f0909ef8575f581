import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { createTaskQueue } from '../../../core/async/createTaskQueue';
import { newestOnly } from '../../../core/async/newestOnly';
import { Complaint } from '../../../core/http/Complaint';
import { isRefusal } from '../../../core/http/isRefusal';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import { lookForView } from '../../model/views/isViewGone';
import { ReportChartSettingsService } from '../data/ReportChartSettingsService';
import type { ReportChartSetting } from '../model/chartRecords';
import { type ChartResizePayload, layoutChartSettings } from '../model/layoutChartSettings';
import type { ReportOfCharts } from '../useReportOfCharts';
import { mayUpdateChart } from '../view/chartRights';
import { isShown, ReportChartLayoutService } from './ReportChartLayoutService';
import { useReportEvent } from './useReportEvent';
import './texts';

type Charts = readonly ReportChartSetting[];
type ChartId = ReportChartSetting['id'];

interface ChartListProps
  extends Pick<
      ReportOfCharts,
      | 'settingsId'
      | 'columns'
      | 'maxChartsPerReport'
      | 'events'
      | 'onGetCurrentViewSettingsDTO'
      | 'onGetCurrentSettingsPersisted'
    >,
    Partial<Pick<ReportOfCharts, 'isViewDeleted'>> {
  reportId: string;
  fields: readonly string[];
}

/** The charts of a view, and the functions that change them. Each change applies to the latest list. */
export function useChartList(props: ChartListProps) {
  const { settingsId, maxChartsPerReport, events } = props;
  const [charts, setCharts] = useState<Charts>([]);
  const list = useRef(charts);
  const isStillIn = useEvent((viewId: typeof settingsId) => viewId === settingsId);
  /** Shows the new charts, unless the user has opened another view since they were requested. */
  const show = (next: Charts) => {
    if (!isStillIn(settingsId)) return;
    list.current = next;
    setCharts(next);
  };
  const [loading, setLoading] = useState<{ isOver: boolean; failure?: unknown }>({ isOver: false });
  const [isWorking, setIsWorking] = useState(false);
  const [failure, setFailure] = useState<unknown>();
  const [runCount, setRunCount] = useState(0);
  const [shownView, setShownView] = useState<number>();
  const [newest] = useState(newestOnly);
  const saveSize = useSizeSaves(list, props, setFailure);

  const getView = () => {
    const { reportId, fields, columns } = props;
    return { reportId, settingsId, fields, columns };
  };
  /** The previous charts stay visible until the new ones are loaded. */
  const load = useEvent(async ({ isRunAgain = false } = {}) => {
    setLoading({ isOver: false });
    setFailure(undefined);
    try {
      const view = { ...getView(), maxChartsPerReport };
      const loaded = await newest(ReportChartSettingsService.getChartSettingsValidated(view));
      if (!loaded) return;
      show(loaded.answer);
      setShownView(settingsId);
      if (isRunAgain) setRunCount((count) => count + 1);
      setLoading({ isOver: true });
    } catch (error) {
      if (shownView !== settingsId) show([]);
      // The failure is shown above the charts that are still visible.
      else if (list.current.some(isShown)) setFailure(error);
      setLoading({ isOver: true, failure: error });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each view has its own charts.
  useEffect(() => void load(), [settingsId, load]);
  useEffectOnce(() => newest.cancel);
  useReportEvent(events, 'REFRESH_CHARTS', () => load({ isRunAgain: true }));
  useReportEvent(events, 'SAVE_REPORT', async () => {
    // Does nothing for a newly opened view, whose charts are being loaded already.
    if (shownView !== settingsId) return;
    // Refreshes the charts' cached columns. If that fails, they are requested again with the charts.
    const fields = { ...getView(), forceReload: true };
    await ReportChartSettingsService.getChartFields(fields).catch(() => {});
    await load();
  });

  /** Rejects if the view has been deleted: the change isn't meant for the system view that is then shown. */
  const write = async <Answer>(task: () => Promise<Answer>) => {
    const explain = (cause?: unknown) =>
      new Complaint(localize('reports.deletedViewHasNoCharts'), { cause });
    if (props.isViewDeleted) throw explain();
    try {
      return await task();
    } catch (error) {
      const open = await lookForView(error, props.onGetCurrentSettingsPersisted);
      throw open && open.id !== settingsId ? explain(error) : error;
    }
  };
  const store = (updatedChartSettings: Charts, removedChartSettings?: Charts) =>
    ReportChartLayoutService.massUpdateChartSettings({
      ...getView(),
      updatedChartSettings,
      removedChartSettings,
    });
  const create = useEvent((created: ReportChartSetting) =>
    write(async () => {
      // Leaves out the created chart, which is in the list already if the user retries after a failure.
      const chartSettings = list.current.filter(({ id }) => id !== created.id);
      const all = await ReportChartSettingsService.createChartSettings({
        ...getView(),
        chartSettings,
      });
      // Shows the charts before the next request, since they exist even if that request fails.
      show(all);
      await store(all);
      return list.current;
    }),
  );
  /** Runs a task for which no form or panel waits. A failure is shown above the charts. */
  const work = async (task: () => Promise<unknown>) => {
    setIsWorking(true);
    setFailure(undefined);
    await write(task).catch(setFailure);
    setIsWorking(false);
  };

  return {
    charts,
    runCount,
    failure,
    /** Returns the latest charts, for panels that stay open while the list changes. */
    getCharts: () => list.current,
    /** Whether the charts belong to the current view. Until then they request no data. */
    isOfThisView: shownView === settingsId,
    loadFailure: loading.failure,
    isLoadingContent: !loading.isOver || isWorking,
    load,
    dismissFailure: () => setFailure(undefined),
    /** Runs a request that changes the view's charts, such as one of the chart form. */
    write: useEvent((task: () => Promise<unknown>) => write(task)),
    create,
    edit: useEvent((updatedChartSettings: Charts) =>
      write(async () => {
        const view = { ...getView(), updatedChartSettings };
        const saved = await ReportChartLayoutService.updateChartSettings(view);
        if (!isStillIn(settingsId)) return list.current;
        // Replaces only the saved charts, since other charts may have changed during the request.
        show(list.current.map((chart) => saved.find(({ id }) => id === chart.id) ?? chart));
        await store(list.current);
        return list.current;
      }),
    ),
    update: useEvent((kept: Charts, removed: Charts) =>
      write(async () => {
        const messages = await store(kept, removed);
        show(kept);
        // Messages mean that the service has refused some changes, so the charts are loaded again.
        if (messages.length) await load();
        return { chartSettings: list.current, messages };
      }),
    ),
    /** Adds the copy of a chart. If the original is visible, the copy replaces it. */
    clone: useEvent(async (copy: ReportChartSetting, sourceId: ChartId) => {
      await create(copy);
      if (!list.current.some((chart) => chart.id === sourceId && isShown(chart))) return;
      const visibility = new Map([
        [sourceId, false],
        [copy.id, true],
      ]);
      const next = list.current.map((chart) => {
        const visible = visibility.get(chart.id);
        return visible === undefined ? chart : { ...chart, visible };
      });
      await store(next);
      show(next);
    }),
    remove: useEvent((url?: string) =>
      work(async () => {
        const service = ReportChartSettingsService;
        await service.deleteChartSetting(url).catch(async (error) => {
          // After a 404 or a lost response, the chart may be deleted. The current list shows whether it is.
          if (isRefusal(error) && Object(error).status !== 404) throw error;
          const left = await service.getChartSettings(props.reportId, settingsId);
          if (left.some(({ _links }) => _links?.delete === url)) throw error;
        });
        show(list.current.filter(({ _links }) => _links?.delete !== url));
      }),
    ),
    /** Adds charts that the service recommends. Resolves with whether there were any. */
    recommend: useEvent(async () => {
      let hasFound = true;
      await work(async () => {
        const view = getView();
        const room = (maxChartsPerReport ?? 1) - list.current.filter(isShown).length;
        const found = await ReportChartSettingsService.getRecommendedChartsSettings(
          { ...view, viewSettings: props.onGetCurrentViewSettingsDTO() },
          Math.max(1, room),
        );
        hasFound = found.length > 0;
        if (!hasFound || !isStillIn(settingsId)) return;
        show(
          await ReportChartLayoutService.updateChartSettingsWithRecommended({
            reportId: view.reportId,
            settingsId,
            maxChartsPerReport,
            currentChartsSettings: list.current,
            recommendedChartsSettings: found,
          }),
        );
      });
      return hasFound;
    }),
    resize: useEvent((columnCount: number, payload?: ChartResizePayload) => {
      if (!payload) return;
      const before = list.current;
      show(layoutChartSettings(before, columnCount, payload));
      for (const [i, chart] of list.current.entries()) {
        const isChanged = chart[payload.field] !== before[i]?.[payload.field];
        if (isChanged && mayUpdateChart(chart)) saveSize(chart.id);
      }
    }),
  };
}

/** Saves the sizes of charts one after another. Each request sends the chart's latest size. */
function useSizeSaves(
  list: { readonly current: Charts },
  { reportId, settingsId }: Pick<ChartListProps, 'reportId' | 'settingsId'>,
  onFailure: (failure: unknown) => void,
) {
  const [{ enqueue, waiting }] = useState(() => ({
    enqueue: createTaskQueue(),
    waiting: new Set<ChartId>(),
  }));
  return (id: ChartId) => {
    if (waiting.has(id)) return;
    waiting.add(id);
    enqueue(async () => {
      waiting.delete(id);
      const chart = list.current.find((one) => one.id === id);
      if (!chart) return;
      const viewId = chart.report_settings_id ?? settingsId;
      await ReportChartSettingsService.updateReportChartSetting(reportId, viewId, chart);
    }).catch(onFailure);
  };
}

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

/** The charts of a view, with all that changes them. Each change works on the newest list. */
export function useChartList(props: ChartListProps) {
  const { settingsId, maxChartsPerReport, events } = props;
  const [charts, setCharts] = useState<Charts>([]);
  const list = useRef(charts);
  const isStillIn = useEvent((viewId: typeof settingsId) => viewId === settingsId);
  /** A task that has begun in another view leaves the charts of this one alone. */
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
  /** The list on the screen stays until the new one is there. */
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
      // Told above the charts that are still there.
      else if (list.current.some(isShown)) setFailure(error);
      setLoading({ isOver: true, failure: error });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another view has other charts.
  useEffect(() => void load(), [settingsId, load]);
  useEffectOnce(() => newest.cancel);
  useReportEvent(events, 'REFRESH_CHARTS', () => load({ isRunAgain: true }));
  useReportEvent(events, 'SAVE_REPORT', async () => {
    // Of a new view, the charts are on their way.
    if (shownView !== settingsId) return;
    // Of a failure, the charts tell.
    const fields = { ...getView(), forceReload: true };
    await ReportChartSettingsService.getChartFields(fields).catch(() => {});
    await load();
  });

  /** Where others have deleted the view, the report goes on with its own one. No change is meant for that. */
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
      // After a failure it comes again, perhaps changed.
      const chartSettings = list.current.filter(({ id }) => id !== created.id);
      const all = await ReportChartSettingsService.createChartSettings({
        ...getView(),
        chartSettings,
      });
      // They are there, whatever becomes of the next write.
      show(all);
      await store(all);
      return list.current;
    }),
  );
  /** For what no form or panel waits for: a failure is told above the charts. */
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
    /** The newest, for what is open longer than a drawing lasts. */
    getCharts: () => list.current,
    /** Until the charts of another view have come, the former ones ask for nothing. */
    isOfThisView: shownView === settingsId,
    loadFailure: loading.failure,
    isLoadingContent: !loading.isOver || isWorking,
    load,
    dismissFailure: () => setFailure(undefined),
    /** For what is written besides. */
    write: useEvent((task: () => Promise<unknown>) => write(task)),
    create,
    edit: useEvent((updatedChartSettings: Charts) =>
      write(async () => {
        const view = { ...getView(), updatedChartSettings };
        const saved = await ReportChartLayoutService.updateChartSettings(view);
        if (!isStillIn(settingsId)) return list.current;
        // Others may have changed meanwhile.
        show(list.current.map((chart) => saved.find(({ id }) => id === chart.id) ?? chart));
        await store(list.current);
        return list.current;
      }),
    ),
    update: useEvent((kept: Charts, removed: Charts) =>
      write(async () => {
        const messages = await store(kept, removed);
        show(kept);
        // Some may have been refused.
        if (messages.length) await load();
        return { chartSettings: list.current, messages };
      }),
    ),
    /** A copy of a chart in sight takes its place. */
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
          // It may be gone already, be it by this very request.
          if (isRefusal(error) && Object(error).status !== 404) throw error;
          const left = await service.getChartSettings(props.reportId, settingsId);
          if (left.some(({ _links }) => _links?.delete === url)) throw error;
        });
        show(list.current.filter(({ _links }) => _links?.delete !== url));
      }),
    ),
    /** Whether the service had something to suggest. */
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

/** Stores sizes one after another, each as it is by then. */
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

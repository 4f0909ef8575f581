/*
 * Loads what the pivot explorer needs to open a report's view, and tracks the loading as React
 * state. The hook starts `loadExplorer` in an effect, which requests the report with its rows, the
 * stored pivot view and the export settings side by side. Row counts arrive as progress until the
 * combined result goes to `onLoad` and into the state. An abort signal ties each attempt to its
 * effect, so results of an attempt that was left are dropped.
 */
import { useEffect, useState } from 'react';
import { loadChartModules } from '../../charts/ChartInner';
import { readRecords } from '../../core/collections/readRecords';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { PivotChartRecord } from '../../orvantis/contract/chartRecords';
import type {
  ExploreHeader,
  ExplorerExportSettings,
} from '../../orvantis/contract/explorerRecords';
import { DEFAULT_CONTENT_HEIGHT } from '../../orvantis/contract/exploreSettings';
import {
  getExplorerExportSettings,
  getExplorerReportSettings,
  getExplorerView,
} from '../../orvantis/contract/InsightExplorerApi';
import { readCharts } from '../../orvantis/contract/readCharts';
import type { MetricFormat, SavedTableView } from '../../orvantis/contract/tableRecords';
import { ExploreDataLoader, type ExploredData } from '../../orvantis/data/ExploreDataLoader';
import { readSlice } from '../../orvantis/engine/storedSlice';
import type { ReportParameters } from '../../services/reports/reportParamsCodec';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';

export interface ExploredView {
  reportKey: string;
  settingsId: number;
  /** Parameters that the page sets for the report. */
  reportParameters?: ReportParameters;
  additionalFields?: readonly string[];
}

export interface ExplorerData {
  reportData: ExploredData & { reportTitle?: string; templates: readonly string[] };
  storedView: ReportSettingsResponse;
  pivotView: {
    /** The pivot table that is stored with the view. Missing until the user has saved a table. */
    pivotTable?: SavedTableView;
    pivotChartSettings: readonly PivotChartRecord[];
    /**
     * True unless the service sends a link for editing the explorer's table, so a missing link
     * means no editing.
     */
    isReadOnly: boolean;
    header?: ExploreHeader;
    formats: MetricFormat[];
  };
  exportSettings: { exportable: boolean; exportTypes: ExplorerExportSettings['export_types'] };
}

/**
 * Each update replaces the whole state, so `data` and `failure` are never set together.
 */
interface LoadingState {
  data?: ExplorerData;
  failure?: unknown;
  /** The number of rows that have loaded, and the number of all rows. */
  progress: { loaded: number; total: number };
}

const NOTHING: LoadingState = { progress: { loaded: 0, total: 0 } };

/** Loads a report's view and its rows, page by page, for the pivot explorer. Stops at unmounting. */
export function useExplorerData(view: ExploredView, onLoad: (data: ExplorerData) => void) {
  const [state, setState] = useState(NOTHING);
  const [attempt, setAttempt] = useState(1);
  // A progress update holds neither data nor failure, for example `{ progress: { loaded: 500,
  // total: 2000 } }`, so `isLoading` stays true.
  const load = useEvent((signal: AbortSignal) =>
    loadExplorer(view, signal, (loaded, total) => setState({ progress: { loaded, total } })),
  );
  const open = useEvent(onLoad);

  // biome-ignore lint/correctness/useExhaustiveDependencies: loads again with each attempt.
  useEffect(() => {
    const left = new AbortController();
    load(left.signal).then(
      (data) => {
        // The request may still finish after unmounting or after a new attempt has begun. Its
        // result must not reach `onLoad` then.
        if (left.signal.aborted) return;
        open(data);
        setState({ ...NOTHING, data });
      },
      (failure: unknown) => {
        // Aborting can itself make the load reject. That is no error to show.
        if (left.signal.aborted) return;
        // Aborts the requests that are still running, since rows that arrive later would replace the error.
        left.abort();
        console.error('The explorer could not load its view.', failure);
        setState({ ...NOTHING, failure });
      },
    );
    return () => left.abort();
  }, [load, open, attempt]);

  // Clearing the failure brings back the loading state at once. The higher attempt number makes
  // the effect clean up and load again.
  const onTryAgain = () => {
    setState(NOTHING);
    setAttempt(attempt + 1);
  };
  return { ...state, isLoading: !state.data && !state.failure, onTryAgain };
}

async function loadExplorer(
  { reportKey, settingsId, reportParameters, additionalFields }: ExploredView,
  signal: AbortSignal,
  onProgress: (loaded: number, total: number) => void,
): Promise<ExplorerData> {
  const loadReport = async () => {
    const settings = await getExplorerReportSettings(
      reportKey,
      settingsId,
      reportParameters,
      additionalFields,
    );
    // The request above isn't given the signal, so it may finish after an abort. This stops before
    // any rows are requested.
    signal.throwIfAborted();
    const { title, templates } = settings.report;
    const data = await ExploreDataLoader.loadAndTransformDataForReportBySettings(
      reportKey,
      settings,
      { reportParameters, signal, onProgress },
    );
    return {
      storedView: settings,
      reportData: { ...data, templates: templates ?? [], reportTitle: title },
    };
  };
  const loadView = async () => {
    const view = await getExplorerView(reportKey, settingsId);
    const charts = readCharts(view.charts);
    // Not awaited: the chart code loads alongside the rows, and is left out here if no chart is
    // visible.
    if (charts.some(({ visible }) => visible)) loadChartModules();
    return { ...view, charts };
  };
  // The first failure rejects the whole load, even while rows are still arriving. The hook then
  // aborts the rest.
  const [report, view, { exportable, export_types: exportTypes }] = await Promise.all([
    loadReport(),
    loadView(),
    getExplorerExportSettings(reportKey),
  ]);
  const { table, charts, explore, _links } = view;
  // Fills gaps in the response: a stored height of 0 or none becomes the default height, and
  // missing templates become an empty list. Without a stored table, `pivotTable` stays undefined.
  return {
    ...report,
    pivotView: {
      pivotTable: table
        ? {
            ...table,
            slice: readSlice(table.slice),
            contentHeight: table.contentHeight || DEFAULT_CONTENT_HEIGHT,
          }
        : undefined,
      pivotChartSettings: charts,
      isReadOnly: !_links?.edit_insight_explorer,
      header: explore?.header,
      formats: readRecords(table?.formats),
    },
    exportSettings: { exportable, exportTypes: readRecords(exportTypes) },
  };
}

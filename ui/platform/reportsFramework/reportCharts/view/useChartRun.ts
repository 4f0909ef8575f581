import { useEffect, useRef, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportParameters } from '../../../services/reports/reportParamsCodec';
import {
  type ChartRunInputs,
  ReportChartSettingsService,
} from '../data/ReportChartSettingsService';
import { shouldReloadChartData } from '../data/shouldReloadChartData';
import type { ChartDataRow, ChartFields } from '../model/chartRecords';

export interface ChartRunProps extends ChartRunInputs {
  isReadyToLoadData?: boolean;
  /** When this number changes, the chart runs again, even with the same inputs. */
  runCount?: number;
  /** Lets the page prepare the request for the chart. The promise may resolve with `parameters` for it. */
  onPreExecuteReport?: () => Promise<unknown>;
}

interface ChartAnswer {
  /** The inputs with which the chart's data was requested. */
  inputs: ChartRunInputs;
  chartFields?: ChartFields;
  chartData?: readonly ChartDataRow[];
  failure?: unknown;
}

/** Loads a chart's rows, and loads them again when its inputs change. The old rows stay until then. */
export function useChartRun(props: ChartRunProps) {
  const { runCount } = props;
  const [answer, setAnswer] = useState<ChartAnswer>();
  const [isRunning, setIsRunning] = useState(false);
  const [newest] = useState(newestOnly);
  const asked = useRef<{ inputs: ChartRunInputs; runCount?: number }>(undefined);

  const run = useEvent(async () => {
    const inputs = props;
    asked.current = { inputs, runCount };
    setIsRunning(true);
    try {
      const loaded = await newest(loadChart(inputs));
      if (!loaded) return;
      setAnswer({ inputs, ...loaded.answer });
    } catch (failure) {
      setAnswer({ inputs, failure });
    }
    setIsRunning(false);
  });

  // Runs after each rendering, since `shouldReloadChartData` itself compares the inputs.
  useEffect(() => {
    const isSame = asked.current && asked.current.runCount === runCount;
    if (shouldReloadChartData(isSame ? asked.current?.inputs : undefined, props)) void run();
  });
  useEffectOnce(() => newest.cancel);

  // The chart also counts as loading while its request has to wait for the report.
  const isOutdated = shouldReloadChartData(answer?.inputs, { ...props, isReadyToLoadData: true });
  return { answer, isLoading: isRunning || isOutdated, run };
}

async function loadChart({ onPreExecuteReport, ...inputs }: ChartRunProps) {
  const { reportId = '', chartSetting, fields, columns } = inputs;
  const settingsId = chartSetting.report_settings_id;
  const [chartFields, chartData] = await Promise.all([
    ReportChartSettingsService.getChartFields({ reportId, settingsId, fields, columns }),
    prepare(onPreExecuteReport).then((own) =>
      ReportChartSettingsService.getChartData({
        ...inputs,
        parameters: { ...inputs.parameters, ...own },
      }),
    ),
  ]);
  return { chartFields, chartData };
}

/** Calls the page's callback. If it fails, the chart is loaded all the same. */
async function prepare(onPreExecuteReport?: () => unknown): Promise<ReportParameters | undefined> {
  const preparation = onPreExecuteReport?.();
  if (!preparation) return undefined;
  if (!(preparation instanceof Promise)) {
    console.error(
      'onPreExecuteReport callback must return a Promise - otherwise it will be ignored.',
    );
    return undefined;
  }
  try {
    return Object(await preparation).parameters;
  } catch (error) {
    console.error(error);
    return undefined;
  }
}

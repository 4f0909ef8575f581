/*
 * Turns a stored chart into a request, loads its data from the table and builds the model to draw.
 * The chart is split into two extracts: one decides what is requested, the other how the answer is
 * drawn, so a new number format redraws the chart without another request. Each answer is kept
 * together with its request, which ties data, failures and the waiting state to the request they
 * belong to.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import type { ChartOptions } from '../../charts/ChartOptions';
import { useSteadyValue } from '../../core/react/hooks/useSteadyValue';
import type { ChartDataRequest, RawChartData } from '../contract/chartData';
import type { StoredChart } from '../contract/chartRecords';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableApi } from '../contract/TableApi';
import type { MetricFormat, PivotSliceMeasure } from '../contract/tableRecords';
import { buildChartModel, getDisplaySettings } from '../rules/chartModel';

interface ChartSource {
  chart: StoredChart;
  tableApi: TableApi;
  metaFields: PivotFieldMapping;
  /** The number formats that are stored with the pivot explorer's table. */
  formats: readonly MetricFormat[];
}

interface ChartAnswer {
  request: ChartDataRequest;
  content?: { data: ChartOptions; rawData: RawChartData };
}

/**
 * The model from which a stored chart is drawn. The previous model stays until new data are loaded. A new
 * title or size doesn't change the model.
 */
export function useChartModel({ chart, tableApi, metaFields, ...source }: ChartSource) {
  const formats = useSteadyValue(source.formats);
  const drawn = useSteadyValue(listDrawn(chart));
  const asked = useSteadyValue(listAsked(chart));
  const request = useMemo(
    () => tableApi.tableApiAdapterService.buildChartDataOptions(asked),
    [tableApi, asked],
  );
  const [answer, setAnswer] = useState<ChartAnswer>();
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: loads again for other fields, and with each attempt.
  useEffect(() => {
    const keep = (data: ChartOptions, rawData: RawChartData) =>
      setAnswer({ request, content: { data, rawData } });
    try {
      // The function returned here becomes the effect's cleanup, so updates for an old request
      // stop before the next one starts. `keep` serves both the first data and later updates.
      return tableApi.getChartData(request, keep, keep);
    } catch (error) {
      console.error(error);
      // An answer without content records that this very request failed.
      setAnswer({ request });
      return undefined;
    }
  }, [tableApi, request, metaFields, attempt]);

  // Compared by identity: just after the request changes, the state still holds the previous
  // answer, which must not be drawn with the new settings.
  const isAnswered = answer?.request === request;
  const content = isAnswered ? answer.content : undefined;
  const model = useMemo(() => {
    if (!content) return undefined;
    const { chartType, slice, displaySettings, ...settings } = drawn;
    return buildChartModel({
      ...content,
      chartType,
      slice,
      metaFields,
      formats,
      allMetrics: tableApi.getAllMeasures(),
      savedChartSettings: {
        ...settings,
        slice,
        displaySettings: getDisplaySettings(chartType, content.rawData, displaySettings),
      },
    });
  }, [tableApi, content, drawn, metaFields, formats]);
  // Filled only with finished models, so waiting or a failure doesn't erase the last one.
  const former = useRef(model);
  useEffect(() => {
    if (model) former.current = model;
  }, [model]);
  // While waiting, the former model is returned; after a failure none is, so an outdated chart
  // doesn't hide the failure.
  return {
    chartModel: model ?? (isAnswered ? undefined : former.current),
    hasFailed: isAnswered && !content,
    // The request stays the same object, so only the higher count makes the effect run again.
    tryAgain: () => setAttempt(attempt + 1),
  };
}

/**
 * A setting that should affect the drawing must be listed here, or changing it leaves the model as
 * it was.
 */
const listDrawn = ({ chart, ...record }: StoredChart) => ({
  chartType: chart.type,
  slice: record.slice,
  displaySettings: record.displaySettings,
  thresholdSettings: record.thresholdSettings,
  tooltipSettings: record.tooltipSettings,
});

/** The data don't depend on number formats, so requests leave them out. */
const listAsked = ({ chart, slice, displaySettings, tooltipSettings }: StoredChart) => ({
  chartType: chart.type,
  slice: { ...slice, measures: slice.measures?.map(withoutFormat) },
  displaySettings: { reversedColoring: displaySettings?.reversedColoring },
  tooltipSettings: { measures: tooltipSettings?.measures?.map(withoutFormat) },
});

const withoutFormat = ({ format: _, formatSettings: __, ...measure }: PivotSliceMeasure) => measure;

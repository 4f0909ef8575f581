/*
 * Holds the state of a form that edits the number format of one metric at a time. `open` looks up
 * a metric and its format, and the state keeps that format twice: as it was opened and as it is
 * now. Edits replace only the current one, so comparing the two tells whether anything has
 * changed. Saving is left to the caller.
 */
import { useState } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { PivotFieldMapping } from '../../contract/fieldMapping';
import type { MetricFormat, MetricFormatType } from '../../contract/tableRecords';
import { findByUniqueName } from '../../rules/exploreUtils';
import {
  changeFormat,
  changeFormatType,
  getDefaultFormat,
  listFormattedFields,
  type MetricToFormat,
  openFormat,
} from './metricFormatState';

interface MetricFormatOptions {
  metrics: readonly MetricToFormat[];
  formats: readonly MetricFormat[];
  metaFields: PivotFieldMapping;
  /** The name of the metric whose format is shown first. */
  initialValue?: string;
}

/** Edits the format of one metric at a time. Selecting another metric discards unsaved changes. */
export function useMetricFormat({
  metrics: shown,
  formats,
  metaFields,
  initialValue,
}: MetricFormatOptions) {
  // Computed on the first render only, so a later change of the `metrics` prop doesn't reach the
  // form.
  const [metrics] = useState(() => listFormattedFields(shown));
  // An unknown or absent name falls back to the first metric. Without metrics, `metric` is
  // undefined and the format is an empty object.
  const open = (uniqueName?: string) => {
    const metric = findByUniqueName(metrics, uniqueName) ?? metrics[0];
    const format = metric ? openFormat(metric, formats, metaFields) : {};
    return { metric, opened: format, format };
  };
  const [{ metric, opened, format }, setState] = useState(() => open(initialValue));
  const setFormat = (next: MetricFormat) => setState((old) => ({ ...old, format: next }));
  return {
    metrics,
    metric,
    format,
    isChanged: !deepEqual(format, opened),
    isDefault: deepEqual(format, getDefaultFormat(format, metaFields)),
    selectMetric: (uniqueName: string) => setState(open(uniqueName)),
    change: (changes: Partial<MetricFormat>) =>
      setFormat(changeFormat(format, changes, metaFields)),
    changeType: (type: MetricFormatType) => setFormat(changeFormatType(format, type, metaFields)),
    reset: () => setFormat(getDefaultFormat(format, metaFields)),
  };
}

export type MetricFormatModel = ReturnType<typeof useMetricFormat>;

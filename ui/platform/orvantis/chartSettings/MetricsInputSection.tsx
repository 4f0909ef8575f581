/*
 * Renders the rows in which the user picks metrics, each with one select for the field and one for
 * its aggregation. What a row offers depends on the other rows, so its choices are computed anew
 * for each row on every render. Title, limits and onChange go straight through to ChosenFieldRows,
 * whose change callback receives a complete row in place of the old one.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { ChosenFieldRow } from '../../charts/settings/ChosenFieldRow';
import { ContextInfoWithTooltip } from '../../components/popovers/tooltips/ContextInfoWithTooltip';
import { SelectUnified } from '../../components/selection/SelectUnified';
import type { PivotChartType } from '../contract/chartRecords';
import type { TableFieldDescription } from '../contract/TableApi';
import { AGGREGATION_CAPTIONS } from '../rules/aggregationCaptions';
import { findByUniqueName } from '../rules/exploreUtils';
import { getFreeAggregations, getUsedAggregations, isCalculated } from '../rules/measureUtils';
import { ChosenFieldRows } from './ChosenFieldRows';
import type { MetricRow } from './model/ChartEditState';
import { findNextMetric, getAvailableMetrics } from './model/fieldChoices';
import './texts';

type Rows = readonly MetricRow[];

interface MetricsInputSectionProps {
  /**
   * A node and not a string, because the tooltip's metrics come with a title that carries an
   * explanation.
   */
  title: ReactNode;
  fields: readonly TableFieldDescription[];
  metrics: Rows;
  minimum: number;
  maximum: number;
  /** For a bubble chart, the form explains next to each metric which part of the bubbles it sets. */
  chartType?: PivotChartType;
  /**
   * Works on the rows current at the time of the update, as for the dimensions.
   */
  onChange: (getMetrics: (old: Rows) => Rows) => void;
}

const TRACKING_IDS = {
  remove: '34d9801b-93c5-48bf-bcf9-96c0eea197d0',
  add: '4cd6098a-ef04-452f-873d-3b06326bec6b',
};
/**
 * Ordered by row: the first text belongs to index 0. A row after the third would find no text and
 * show no explanation.
 */
const BUBBLE_METRIC_TOOLTIPS = [
  'insights_explorer.charts.bubbleChart.metrics.firstTooltip',
  'insights_explorer.charts.bubbleChart.metrics.secondTooltip',
  'insights_explorer.charts.bubbleChart.metrics.thirdTooltip',
];

/** The metrics of a chart, each with its aggregation. */
export function MetricsInputSection({
  fields,
  metrics,
  chartType,
  ...section
}: MetricsInputSectionProps) {
  return (
    <ChosenFieldRows
      {...section}
      rows={metrics}
      findNext={(rows) => findNextMetric(fields, rows)}
      getName={({ uniqueName }) => findByUniqueName(fields, uniqueName)?.name ?? uniqueName}
      addLabel={localize('reports.addMetric')}
      trackingIds={TRACKING_IDS}
    >
      {(metric, index, { change, ...buttons }) => {
        // A row without an aggregation is shown as “none”.
        const { id, uniqueName, aggregation = 'none' } = metric;
        const field = findByUniqueName(fields, uniqueName);
        // Leaves out this row by identity, so its own field and aggregation don't count as taken.
        // Otherwise its selects could lack their current values.
        const others = metrics.filter((other) => other !== metric);
        const choices = getAvailableMetrics(fields, others);
        // An unknown field has no free aggregations. The select then offers just the current one,
        // so that it still has an option to show, and is disabled.
        const free = field ? getFreeAggregations(field, getUsedAggregations(others)) : [];
        const tooltip = chartType === 'bubble' && BUBBLE_METRIC_TOOLTIPS[index];
        return (
          <ChosenFieldRow
            {...buttons}
            name={`metric-${id}`}
            label={localize('reports.selectDataMetric')}
            value={uniqueName}
            options={choices.map((choice) => ({
              value: choice.uniqueName,
              label: findByUniqueName(fields, choice.uniqueName)?.name ?? choice.uniqueName,
            }))}
            onChange={(name) => {
              // The new row is built from the choice and the old id alone. The previous
              // aggregation is dropped on purpose, as the new field may not offer it, while the id
              // keeps the name of the control, such as metric-3, the same. A name that isn't among
              // the choices changes nothing.
              const choice = findByUniqueName(choices, name);
              if (choice) change({ ...choice, id });
            }}
            detail={
              <SelectUnified
                ariaLabel={localize('insights_explorer.contextMenu.aggregation')}
                required
                disabled={!field || isCalculated(field)}
                options={(free.length ? free : [aggregation]).map((value) => ({
                  value,
                  label: AGGREGATION_CAPTIONS[value]?.caption ?? value,
                }))}
                value={aggregation}
                onChange={(chosen) => change({ ...metric, aggregation: chosen })}
              />
            }
            info={
              tooltip && (
                <ContextInfoWithTooltip
                  text={localize(tooltip)}
                  trackingId="49dcb872-4e83-49db-8220-a92be7296c8a"
                />
              )
            }
          />
        );
      }}
    </ChosenFieldRows>
  );
}

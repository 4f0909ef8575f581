import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { ChartFormGroup } from '../../charts/settings/ChartFormGroup';
import { ChosenFieldRow, useRowsFocus } from '../../charts/settings/ChosenFieldRow';
import { IconButton } from '../../components/buttons/IconButton';
import { ContextInfoWithTooltip } from '../../components/popovers/tooltips/ContextInfoWithTooltip';
import { SelectUnified } from '../../components/selection/SelectUnified';
import type { PivotChartType } from '../contract/chartRecords';
import type { TableFieldDescription } from '../contract/TableApi';
import { AGGREGATION_CAPTIONS } from '../rules/aggregationCaptions';
import { findByUniqueName } from '../rules/exploreUtils';
import { getFreeAggregations, getUsedAggregations, isCalculated } from '../rules/measureUtils';
import type { MetricRow } from './model/ChartEditState';
import { findNextMetric, getAvailableMetrics } from './model/fieldChoices';
import './EditPanel.css';
import './texts';

type Rows = readonly MetricRow[];

interface MetricsInputSectionProps {
  title: ReactNode;
  fields: readonly TableFieldDescription[];
  metrics: Rows;
  minimum: number;
  maximum: number;
  /** Tells what each metric is for, where that matters. */
  chartType?: PivotChartType;
  onChange: (getMetrics: (old: Rows) => Rows) => void;
}

const BUBBLE_METRIC_TOOLTIPS = [
  'insights_explorer.charts.bubbleChart.metrics.firstTooltip',
  'insights_explorer.charts.bubbleChart.metrics.secondTooltip',
  'insights_explorer.charts.bubbleChart.metrics.thirdTooltip',
];

/** The numbers that a chart shows, each with how it is put together. */
export function MetricsInputSection({
  title,
  fields,
  metrics,
  minimum,
  maximum,
  chartType,
  onChange,
}: MetricsInputSectionProps) {
  const list = useRowsFocus(metrics.length);
  const available = getAvailableMetrics(fields, metrics);
  const canAdd = metrics.length < maximum && available.length > 0;
  const add = () =>
    onChange((old) => {
      const next = findNextMetric(fields, old);
      return next ? [...old, next] : old;
    });
  return (
    <ChartFormGroup title={title} isRequired={minimum > 0}>
      <div ref={list} className="c-chart-form__rows">
        {metrics.map((metric, index) => {
          const tooltip = chartType === 'bubble' && BUBBLE_METRIC_TOOLTIPS[index];
          return (
            <MetricInputGroup
              key={metric.id}
              {...{ metric, metrics, fields }}
              info={
                tooltip && (
                  <ContextInfoWithTooltip
                    text={localize(tooltip)}
                    trackingId="49dcb872-4e83-49db-8220-a92be7296c8a"
                  />
                )
              }
              onChange={(changed) =>
                onChange((old) => old.map((row) => (row.id === metric.id ? changed : row)))
              }
              onRemove={
                metrics.length > minimum &&
                (() => onChange((old) => old.filter(({ id }) => id !== metric.id)))
              }
              onAdd={canAdd && index === metrics.length - 1 && add}
            />
          );
        })}
        {!metrics.length && (
          <IconButton
            iconName="icon-plus"
            modifiers="m-left-offset"
            buttonClasses="c-edit-chart__single-button"
            title={localize('reports.addMetric')}
            isDisabled={!canAdd}
            onClick={add}
          >
            {localize('actions.add')}
          </IconButton>
        )}
      </div>
    </ChartFormGroup>
  );
}

interface MetricInputGroupProps {
  metric: MetricRow;
  metrics: Rows;
  fields: readonly TableFieldDescription[];
  info?: ReactNode;
  onChange: (metric: MetricRow) => void;
  onRemove: (() => void) | false;
  onAdd: (() => void) | false;
}

function MetricInputGroup({
  metric,
  metrics,
  fields,
  info,
  onChange,
  onRemove,
  onAdd,
}: MetricInputGroupProps) {
  const { id, uniqueName, aggregation = 'none' } = metric;
  const field = findByUniqueName(fields, uniqueName);
  const others = metrics.filter((other) => other !== metric);
  const choices = getAvailableMetrics(fields, others);
  const free = field ? getFreeAggregations(field, getUsedAggregations(others)) : [];
  return (
    <ChosenFieldRow
      name={`metric-${id}`}
      label={localize('reports.selectDataMetric')}
      value={uniqueName}
      options={choices.map((choice) => ({
        value: choice.uniqueName,
        label: findByUniqueName(fields, choice.uniqueName)?.name ?? choice.uniqueName,
      }))}
      onChange={(name) => {
        const choice = findByUniqueName(choices, name);
        if (choice) onChange({ ...choice, id });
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
          onChange={(chosen) => onChange({ ...metric, aggregation: chosen })}
        />
      }
      info={info}
      remove={
        onRemove && {
          label: localize('reports.removeField', [field?.name ?? uniqueName]),
          trackingId: '34d9801b-93c5-48bf-bcf9-96c0eea197d0',
          onClick: onRemove,
        }
      }
      add={
        onAdd && {
          label: localize('reports.addMetric'),
          trackingId: '4cd6098a-ef04-452f-873d-3b06326bec6b',
          onClick: onAdd,
        }
      }
    />
  );
}

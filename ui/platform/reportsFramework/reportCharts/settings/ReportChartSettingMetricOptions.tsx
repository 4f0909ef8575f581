/*
 * Shows a row for each chosen metric and one select for the aggregate below them. Edits go through
 * `set`, which hands `change` a function of the old metrics, so they build on the form's latest
 * state. The rows replace, add or delete by position, while the aggregate select rewrites the
 * metric at index 0. That first row can be changed but has no delete button.
 */
import { localize } from '@tovu/i18n';
import { ROW_COUNT_METRIC_ID } from '../../../charts/chartTypeCatalog';
import { ChosenFieldRow, EmptyField, useRowsFocus } from '../../../charts/settings/ChosenFieldRow';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import { CHART_AGGREGATES } from '../model/chartOperations';
import type { ChartForm } from './chartForm';
import { getMost } from './chartTypeOptions';
import {
  type ChosenMetric,
  chooseField,
  listOperations,
  listOptions,
  putRowCountFirst,
  replaceMetric,
} from './chosenFields';
import type { FieldRowsProps } from './FieldRowsProps';
import './texts';

type Metrics = ChartForm['metrics'];

/** Lets the user select the chart's metrics. */
export function ReportChartSettingMetricOptions({
  type,
  rows,
  fields,
  areSeveralAllowed,
  change,
}: FieldRowsProps<ChosenMetric>) {
  const list = useRowsFocus(rows.length);
  const label = localize('reports.selectDataMetric');
  const set = (getRows: (old: Metrics) => Metrics) =>
    change(({ metrics }) => ({ metrics: getRows(metrics) }));
  const last = rows.at(-1);
  // A last row that shows the number of rows blocks adding. Otherwise a single row needs three
  // options: its own column, the number of rows, and one real column to add. From two rows on, two
  // options are enough: the last row's own column and another one.
  const canAdd =
    areSeveralAllowed &&
    rows.length < getMost(type.maxMetrics, fields.length, 2) &&
    last?.field.id !== ROW_COUNT_METRIC_ID &&
    // A second metric can be added only if a column is left for it, not just the number of rows.
    listOptions(fields, rows, last).length > (rows.length === 1 ? 2 : 1);
  const add = () =>
    set((old) => {
      // Looks for a free column in the old metrics of the form, since the rendered rows may be out
      // of date by then. The first one found is added; if there is none, the same array is
      // returned and nothing is added.
      const [next] = listOptions(fields, old);
      return next ? [...old, chooseField(next, CHART_AGGREGATES)] : old;
    });
  if (!rows.length) return <EmptyField label={label} />;
  return (
    <div ref={list} className="c-chart-form__rows">
      {rows.map((row, index) => {
        const { field } = row;
        // Includes the row's own column, without which the select couldn't show its value.
        const options = listOptions(fields, rows, row);
        return (
          <ChosenFieldRow
            key={index}
            label={label}
            options={putRowCountFirst(options)}
            name={field.id}
            value={field.id}
            onChange={(id) => {
              // An id that isn't among the options keeps the present column.
              const chosen = options.find((option) => option.id === id) ?? field;
              // The old row is passed as well because its aggregate can carry over: Pay by MAX,
              // replaced by Hours, stays at MAX.
              set((old) => old.with(index, replaceMetric(row, chosen)));
            }}
            remove={
              areSeveralAllowed &&
              index > 0 && {
                label: localize('reports.removeField', [field.label]),
                onClick: () => set((old) => old.toSpliced(index, 1)),
              }
            }
            add={canAdd && row === last && { label: localize('reports.addMetric'), onClick: add }}
          />
        );
      })}
      <AggregateSelect
        metric={rows[0]}
        onChange={(changed) => set((old) => old.with(0, changed))}
      />
    </div>
  );
}

interface AggregateSelectProps {
  /**
   * Optional, as reading index 0 of an array can give `undefined`.
   */
  metric?: ChosenMetric;
  onChange: (metric: ChosenMetric) => void;
}

/** Selects the aggregate of the first metric, which applies to all metrics of the chart. */
function AggregateSelect({ metric, onChange }: AggregateSelectProps) {
  // Without an operation there is no aggregate to show, so the whole select is left out. This also
  // covers an absent metric, so the code below can rely on both.
  if (!metric?.operation) return null;
  const { field, operation } = metric;
  return (
    <SelectUnifiedControl
      name="aggregate"
      label={localize('reports.selectDataValueCalculation')}
      required
      options={listOperations(field, CHART_AGGREGATES)}
      value={operation.id}
      onChange={(id) => onChange(chooseField(field, CHART_AGGREGATES, String(id)))}
    />
  );
}

/*
 * Shows a row for each chosen category and turns every edit into a new array of categories for
 * `change`. `CategorySelect` builds the changed category from a column and a period, and the list
 * puts it back at the same index. Rows are known by their position alone, so the order on screen
 * has to match the order in the form. The first row has no delete button, which keeps at least one
 * category.
 */
import { localize } from '@tovu/i18n';
import { ChosenFieldRow, EmptyField, useRowsFocus } from '../../../charts/settings/ChosenFieldRow';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import { CHART_GROUP_BYS } from '../model/chartOperations';
import type { ChartFieldOption } from '../model/chartRecords';
import { addCategory, type ChartForm } from './chartForm';
import { getMost } from './chartTypeOptions';
import { type ChosenCategory, chooseField, listOperations, listOptions } from './chosenFields';
import type { FieldRowsProps } from './FieldRowsProps';
import './texts';

type Categories = ChartForm['categories'];

/** Lets the user select the chart's categories. */
export function ReportChartSettingCategoryOptions({
  type,
  rows,
  fields,
  areSeveralAllowed,
  change,
}: FieldRowsProps<Categories[number]>) {
  const list = useRowsFocus(rows.length);
  const label = localize('reports.selectDataCategory');
  // Works on the categories of the form at the time of the change, not on the rendered `rows`, so
  // one edit doesn't undo another made just before it.
  const set = (getRows: (old: Categories) => Categories) =>
    change(({ categories }) => ({ categories: getRows(categories) }));
  const last = rows.at(-1);
  // The options for the last row include its own column, so one option means that nothing is left
  // for a new row. Hence more than one is needed.
  const canAdd =
    areSeveralAllowed &&
    rows.length < getMost(type.maxCategories, fields.length, 5) &&
    listOptions(fields, rows, last).length > 1;
  // Too few rows for the type: a single disabled select replaces the list.
  if (rows.length < type.minCategories) return <EmptyField label={label} />;
  return (
    <div ref={list} className="c-chart-form__rows">
      {rows.map((row, index) => {
        // An unfilled place is drawn as well, so the indexes of the other rows still fit the
        // form's array.
        if (!row) return <EmptyField key={index} label={label} />;
        return (
          <CategorySelect
            key={index}
            row={row}
            label={label}
            options={listOptions(fields, rows, row)}
            onChange={(changed) => set((old) => old.with(index, changed))}
            onRemove={
              areSeveralAllowed && index > 0
                ? () => set((old) => old.toSpliced(index, 1))
                : undefined
            }
            onAdd={
              canAdd && row === last ? () => set((old) => addCategory(old, fields)) : undefined
            }
          />
        );
      })}
    </div>
  );
}

interface CategorySelectProps {
  row: ChosenCategory;
  label: string;
  options: readonly ChartFieldOption[];
  onChange: (row: ChosenCategory) => void;
  onRemove?: () => void;
  /**
   * Given just to the last row, and only while another category fits.
   */
  onAdd?: () => void;
}

/** Lets the user select a category's column. A new date column is grouped by the old one's period. */
function CategorySelect({ row, label, options, onChange, onRemove, onAdd }: CategorySelectProps) {
  const { field, operation } = row;
  // Empty for a column that can't be grouped, which hides the second select.
  const groupBys = listOperations(field, CHART_GROUP_BYS);
  // Serves both selects. A new column comes with the old period, so a date column grouped by year
  // passes the year on to the next; a new period comes with the present column. An id that isn't
  // among the options leaves the column as it is.
  const choose = (id: string, groupBy?: string) => {
    const chosen = options.find((option) => option.id === id) ?? field;
    onChange(chooseField(chosen, CHART_GROUP_BYS, groupBy));
  };
  return (
    <ChosenFieldRow
      label={label}
      options={options}
      name={field.id}
      value={field.id}
      onChange={(id) => choose(id, operation?.id)}
      remove={
        onRemove && {
          label: localize('reports.removeField', [field.label]),
          trackingId: '64e938a2-9a3a-4c85-9071-07eaa3f7a023',
          onClick: onRemove,
        }
      }
      add={
        onAdd && {
          label: localize('reports.addCategory'),
          trackingId: 'b3b7969c-1425-4bc8-bb15-64c3c7db6642',
          onClick: onAdd,
        }
      }
    >
      {groupBys.length > 0 && (
        <SelectUnifiedControl
          name={`${field.id}-groupBy`}
          label={localize('reports.SelectDataGroupBy')}
          required
          options={groupBys}
          value={operation?.id}
          onChange={(id) => choose(field.id, String(id))}
        />
      )}
    </ChosenFieldRow>
  );
}

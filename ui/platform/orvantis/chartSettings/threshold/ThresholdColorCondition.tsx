/*
 * Edits the `valueConditions` rows of the edit state, one line of controls per row. Nothing is
 * stored here: rows come in through `state`, and each edit goes out through `change` as a function
 * of the old state, so it builds on the rows current at that time. Rows are found by `id`; their
 * position serves for inserting and for naming the value field.
 */
import { localize } from '@tovu/i18n';
import { ChartFormGroup } from '../../../charts/settings/ChartFormGroup';
import { useRowsFocus } from '../../../charts/settings/ChosenFieldRow';
import { IconButton } from '../../../components/buttons/IconButton';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import type { ThresholdOperator } from '../../contract/chartRecords';
import { ValueInputComponent } from '../../controls/ValueInputComponent';
import type { ValueFormat } from '../../formats/formatServices';
import type { ChartEditProps } from '../EditPanelView';
import type { ConditionRow } from '../model/ChartEditState';
import { createConditionRow, THRESHOLD_OPERATORS } from '../model/threshold';
import { ThresholdColorSelector } from './ThresholdColorSelector';
import '../texts';

interface ThresholdColorConditionProps extends ChartEditProps {
  /** The number format of the values that the user enters in the conditions. */
  format: ValueFormat;
}

/**
 * The operators are their own labels, so they need no translation.
 */
const OPERATOR_OPTIONS = THRESHOLD_OPERATORS.map((value) => ({ value, label: value }));

/** Conditions that set the colour of a chart's values. If several match, the last one applies. */
export function ThresholdColorCondition({ state, change, format }: ThresholdColorConditionProps) {
  const { valueConditions: rows, threshold } = state;
  const list = useRowsFocus(rows.length);
  // The other parts of the state stay as they are, because the returned object holds just
  // `valueConditions`. `getRows` has to return a new array rather than alter the old one, which is
  // readonly.
  const changeRows = (getRows: (old: readonly ConditionRow[]) => readonly ConditionRow[]) =>
    change((old) => ({ valueConditions: getRows(old.valueConditions) }));
  // Copies the one row that matches and keeps the other objects as they are. An `id` that is no
  // longer in the list changes nothing.
  const changeRow = (id: ConditionRow['id'], changes: Partial<ConditionRow>) =>
    changeRows((old) => old.map((row) => (row.id === id ? { ...row, ...changes } : row)));
  // The delete button is left out when one row remains, because the add button sits inside a row:
  // with no rows there would be no way to add one. Adding at index 0 of two rows puts the new row
  // at index 1 and moves the former second row to index 2.
  return (
    <ChartFormGroup
      title={
        <ContextInfoWithTooltip text={localize('reports.threshold.valueSettingsTooltip')}>
          {localize('reports.threshold.valueSettings')}
        </ContextInfoWithTooltip>
      }
    >
      <div ref={list} className="c-chart-form__rows">
        {rows.map(({ id, condition, value, color }, index) => (
          <div key={id} className="c-chart-form__row c-edit-chart__condition">
            <SelectUnified
              ariaLabel={localize('core.condition')}
              options={OPERATOR_OPTIONS}
              value={condition}
              onChange={(operator) => changeRow(id, { condition: operator as ThresholdOperator })}
            />
            <ValueInputComponent
              isControl
              required
              name={`value-${index}`}
              label={localize('core.value')}
              ariaLabel={localize('core.value')}
              dataType={format.type?.toLowerCase()}
              formatSettings={format}
              aggregation={threshold.aggregation}
              value={value}
              onChange={(entered) => changeRow(id, { value: entered as number | null })}
            />
            <ThresholdColorSelector
              color={color}
              paletteTitle={localize('reports.pivotPopups.colorPalettePickerPopup.textColor')}
              onSelect={(picked) => changeRow(id, { color: picked })}
            />
            {rows.length > 1 && (
              <IconButton
                iconName="icon-delete"
                ariaLabel={localize('core.delete')}
                title={localize('core.delete')}
                trackingId="6cc74861-5796-43d5-9bc3-ddb63df7c98c"
                onClick={() => changeRows((old) => old.filter((row) => row.id !== id))}
              />
            )}
            <IconButton
              iconName="icon-plus"
              ariaLabel={localize('core.add')}
              title={localize('core.add')}
              trackingId="93b40566-5b3b-4497-8939-50f8383edba9"
              onClick={() => changeRows((old) => old.toSpliced(index + 1, 0, createConditionRow()))}
            />
          </div>
        ))}
      </div>
    </ChartFormGroup>
  );
}

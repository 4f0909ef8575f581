/*
 * Renders a list of dated rows in which each value is edited by a CustomField, whose type and
 * items come from the settings. The rows go to EffectiveDatedGroupField, which calls back to draw
 * the input of a row. Once the field's errors are visible, markDates first adds an error flag to
 * copies of the rows; until then they are passed on unchanged.
 */
import { CustomField } from '../../../components/customFields/CustomField';
import type { CustomFieldConfig } from '../../../components/customFields/customFieldConfig';
import { EffectiveDatedGroupField } from '../../../components/datedRows/EffectiveDatedGroupField';
import type { EffectiveDatedRow } from '../../../components/datedRows/EffectiveDatedRow';
import { countRowsByDateFrom } from '../../../components/datedRows/effectiveDatedDuplicateChecks';
import { validateDateOrder } from '../../../components/datedRows/effectiveDatedValidators';
import { getLabelText } from '../../../components/formControls/control/getLabelText';
import { ERROR_CODE } from '../../../components/LibraryConstants';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { markReadRows } from './markReadRows';

type Rows = readonly EffectiveDatedRow[];

interface Settings extends Pick<CustomFieldConfig, 'type' | 'index' | 'items' | 'allowEmpty'> {
  /**
   * When this is absent, only missing and repeated dates are marked.
   */
  isShouldValidateDateOrder?: boolean;
}

/** Marks the rows whose date is missing, repeated, or later than the date of the next row. */
const markDates = (rows: Rows, { isShouldValidateDateOrder }: Settings) =>
  rows.map((row, index) => {
    const { date_from: date } = row;
    // A date counts as repeated from two rows on: with 2026-05-01 in two rows, the count is 2 and
    // the row is marked. An empty date skips the count.
    const isRepeated = date && (countRowsByDateFrom(rows, date, index)[date] ?? 0) > 1;
    const isMisplaced = isShouldValidateDateOrder && validateDateOrder(row, rows, index);
    // The flag comes after the spread, so it replaces one that the row already had. Boolean turns
    // the undefined of a skipped order check into false. Disabled rows are marked too, unlike in
    // findDateErrors.
    return { ...row, isHasEffectedDatedError: !date || Boolean(isRepeated || isMisplaced) };
  });

/** A custom field whose values have effective dates. */
export const RenderSimpleEffectiveDatedFieldCmp = buildFieldComponent<Rows, Settings>({
  name: 'RenderSimpleEffectiveDatedFieldCmp',
  isCustomReadOnlyView: true,
  getClassModificator: markReadRows,
  Component: ({ input, settings, fieldModel }) => {
    const isLocked = input.isReadOnly || input.disabled;
    // The required error belongs to the whole field, so the input of a row shows it only if that
    // row has no id.
    const isValueMissing = fieldModel._display?.errors?.some(
      ({ errorCode }) => errorCode === ERROR_CODE.REQUIRED,
    );
    const { type = 'CHAR', index, items, allowEmpty } = settings;
    // A field without a value is treated as an empty list, because markDates maps over the rows.
    const rows = input.value ?? [];
    return (
      <FieldParts fieldModel={fieldModel}>
        <EffectiveDatedGroupField
          name={input.name}
          items={fieldModel._display?.isErrorVisible ? markDates(rows, settings) : rows}
          isDisabled={isLocked}
          isReadOnly={input.isReadOnly}
          onChange={input.onChange}
          renderComponent={(row, isDisabled, select) => (
            <CustomField
              customFiledCfg={{
                type,
                index,
                items,
                addEmpty: allowEmpty,
                name: input.name,
                label: getLabelText(input.label),
                value: row.id,
                required: input.required,
                isReadOnly: input.isReadOnly,
                disabled: isLocked || isDisabled || row.isDisabled,
                isErr: input.error && isValueMissing && !row.id,
              }}
              onChange={select}
            />
          )}
        />
      </FieldParts>
    );
  },
});

/*
 * Creates renderers for cells in which the user edits a field. Text, number, date, time and
 * checkbox cells share `CustomField` through `createFieldFactory`, while selects and currency
 * amounts have components of their own. Each renderer passes the field's value down and `change`
 * back up, which reports a copy of the record with the new value. All set `isField`, which lets
 * `keepCells` reuse a cell whose props are equal.
 */
import { isNumber } from '../../../core/numbers/numberUtils';
import { CustomFieldValueHelper } from '../../../core/transformers/CustomFieldValueHelper';
import { CustomField } from '../../customFields/CustomField';
import type { CustomFieldConfig, CustomFieldType } from '../../customFields/customFieldConfig';
import { CurrencyInput, type CurrencyInputProps } from '../../formControls/numbers/CurrencyInput';
import { INPUT_WIDTH_SETTINGS } from '../../LibraryConstants';
import type { SelectUnifiedProps } from '../../selection/SelectUnified';
import type { CellModifications, CellPlace } from '../cellModel';
import { SelectCell } from '../cells/SelectCell';
import { createFactory } from './createFactory';

/* The alignment of cells with fields for numbers. */

const RIGHT = { hAlign: 'RIGHT' } as const;

interface CellFieldProps extends Omit<CustomFieldConfig, 'type' | 'value' | 'disabled'> {
  isDisabled?: boolean;
}

/**
 * Returns a renderer factory for one type of field. Later spreads win: a column's props override
 * `look`, which overrides the label, but `type`, `value` and `disabled` are fixed last. So a
 * number column may pass another `textAlign`, yet can't change its type. A field is disabled if
 * either its row or its column says so.
 */
const createFieldFactory = (
  type: CustomFieldType,
  look?: CellFieldProps,
  modifications?: CellModifications,
) =>
  createFactory<CellFieldProps>(
    ({ props: { isDisabled, ...props }, value, place, args, change }) => ({
      Component: CustomField,
      isField: true,
      componentProps: {
        customFiledCfg: {
          ariaLabel: args.label,
          ...look,
          ...props,
          type,
          value,
          disabled: place.isDisabled || isDisabled,
        },
        onChange: change,
      },
    }),
    modifications,
  );

export const createTextInputRenderer = createFieldFactory('CHAR');
/**
 * `textAlign` is for the text in the input, `RIGHT` for the cell around it.
 */
export const createNumberInputRenderer = createFieldFactory(
  'NUMERIC',
  { textAlign: 'right' },
  RIGHT,
);
export const createDateInputRenderer = createFieldFactory('DATE');
export const createTimeInputRenderer = createFieldFactory('TIME');
export const createCheckBoxRenderer = createFieldFactory('BOOLEAN', { modifiers: 'm-box' });

interface CellSelectProps
  extends Omit<SelectUnifiedProps, 'value' | 'onChange' | 'label' | 'disabled'> {
  /** Returns the options of the select in a single row's cell, in place of `options`. */
  getOptions?(place: CellPlace): readonly object[];
}

/**
 * `getOptions` takes precedence over `options`. It should return the same array while the options
 * are unchanged, because `keepCells` compares `options` by identity and would otherwise draw the
 * select again.
 */
export const createSelectRenderer = createFactory<CellSelectProps>(
  ({ props: { getOptions, isDisabled, ...props }, value, place, args, change }) => ({
    Component: SelectCell,
    isField: true,
    componentProps: {
      ariaLabel: args.label,
      widthSettings: INPUT_WIDTH_SETTINGS.DEFAULT_WIDTH,
      ...props,
      value,
      options: getOptions ? getOptions(place) : props.options,
      disabled: place.isDisabled || isDisabled,
      onChange: change,
    },
  }),
);

type CellCurrencyProps = Omit<CurrencyInputProps, 'value' | 'onChange' | 'label' | 'disabled'>;

/**
 * A column that passes its own `customProps` replaces the whole object, so it has to repeat
 * `textAlign` to stay aligned to the right.
 */
export const createCurrencyInputRenderer = createFactory<CellCurrencyProps>(
  ({ props: { isDisabled, ...props }, value, place, args, change }) => {
    // Whatever doesn't normalize to a number reaches the input as null, that is, as no amount.
    const amount = CustomFieldValueHelper.normalizeCurrencyValue(value);
    return {
      Component: CurrencyInput,
      isField: true,
      componentProps: {
        ariaLabel: args.label,
        customProps: { textAlign: 'right' },
        ...props,
        value: isNumber(amount) ? amount : null,
        disabled: place.isDisabled || isDisabled,
        onChange: change,
      },
    };
  },
  RIGHT,
);

/*
 * Turns the settings of custom columns into the `isError` and `errors` that each editor item
 * carries. `validateCustomColumn` judges one item, and `adjustColumnsValidationState` repeats that
 * for a list. The result also depends on `User.isMultiCurrencyEnabled`, read at each call.
 */
import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../core/text/stringUtils';
import { User } from '../../../runtime/stores/User';
import { type FormatsMap, isFormatSupported } from '../../model/formatTypeUtils';
import type { CustomColumnsSettings } from '../../model/reportRecords';
import type { CustomColumnEditorItem, CustomColumnError } from './customColumnsState';
import { getFormatListNames, isMoneyDataType } from './customColumnTypeUtils';
import './texts';

type Validation = Pick<CustomColumnEditorItem, 'errors' | 'isError'>;

/** Finds errors in a custom column's settings. The service checks the expression itself. */
export const CustomColumnValidator = {
  validateCustomColumn(
    { attributes, isTemplate }: Partial<CustomColumnEditorItem>,
    { maxAdvancedCustomColumnExpressionLength: maxLength }: CustomColumnsSettings,
    formatsMap?: FormatsMap,
  ): Validation {
    // Invalid, but with no message to show.
    if (!attributes) return { isError: true, errors: [] };
    // Templates skip the checks below, so they may lack a label or a type.
    if (isTemplate) return { isError: false, errors: [] };
    const { data_type, format_string, currency_code, label, expression, isAdvancedMode } =
      attributes;
    const { isMultiCurrencyEnabled } = User;
    const errors: CustomColumnError[] = [];

    const dataTypes = getFormatListNames(attributes, isMultiCurrencyEnabled);
    // While a format list is missing, the format isn't judged, so incomplete data causes no error.
    const areListsThere = dataTypes.every((type) => formatsMap?.[type]);
    if (
      areListsThere &&
      !isFormatSupported({ dataTypes, formatString: format_string, formatsMap: formatsMap ?? {} })
    ) {
      const message = localize('reports.notSupportedFormat');
      errors.push({ field: 'format_string', message, showImmediately: true });
    }
    if (!data_type) errors.push(requireField('data_type', 'core.type'));
    // A currency is required only for money types, and only if the user has several currencies.
    if (isMultiCurrencyEnabled && isMoneyDataType(data_type) && !currency_code) {
      errors.push(requireField('currency_code', 'reports.currencyCode'));
    }
    // A label of spaces alone counts as missing.
    if (!label?.trim()) errors.push(requireField('label', 'core.label'));
    // With a limit of 100, an expression of 100 characters passes and one of 101 fails. Basic
    // columns aren't measured.
    if (isAdvancedMode && (expression?.length ?? 0) > maxLength) {
      errors.push({
        field: 'expression',
        isShowInLabel: true,
        message: localize('reports.invalidExpressionLength', [maxLength]),
      });
    }
    return { isError: errors.length > 0, errors };
  },

  // Returns copies in which the new result replaces the old one. Running it again once
  // `formatsMap` is there adds the format check that was skipped before.
  adjustColumnsValidationState: (
    items: readonly CustomColumnEditorItem[],
    settings: CustomColumnsSettings,
    formatsMap?: FormatsMap,
  ) =>
    items.map((item) => ({
      ...item,
      ...CustomColumnValidator.validateCustomColumn(item, settings, formatsMap),
    })),
};

const requireField = (field: CustomColumnError['field'], labelKey: string): CustomColumnError => ({
  field,
  message: buildMessage(localize('core.validationErrors.required'), {
    fieldLabel: localize(labelKey),
  }),
});

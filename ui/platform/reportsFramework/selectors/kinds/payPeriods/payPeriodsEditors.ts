/*
 * Offers two editors: a required date type, built by the shared factory from `items`, and the
 * imported profile selector.
 */
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { PayPeriodProfileSelector } from './PayPeriodProfileSelector';

const EmployeeDateTypeSelector = createOptionsEditor('EmployeeDateTypeSelector', {
  parameter: 'DateType',
  list: 'items',
  valueField: 'id',
  labelField: 'display_name',
  isRequired: true,
});

export const payPeriodsEditors: Editors = { EmployeeDateTypeSelector, PayPeriodProfileSelector };

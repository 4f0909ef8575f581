import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { isEmptyValue } from '../../components/formControls/control/checks';
import type { SelectUnified, SelectUnifiedProps } from '../../components/selection/SelectUnified';
import { findShownEntry } from '../../components/selection/selectEntries';
import '../../components/selection/texts';

/** The settings of a field with a list of options. */
export interface ListSettings
  extends Pick<SelectUnifiedProps, 'options' | 'allowEmpty' | 'emptyLabel' | 'emptyValue'> {
  /** The fields of an option that hold its value and its label. */
  value?: string;
  label?: string;
}

/** The text of a read-only field with options: the selected option's label, or that there is no answer. */
export const findAnswer = (
  value: unknown,
  { options, label, value: valueFieldName, allowEmpty, emptyLabel }: ListSettings,
) =>
  findLabel(value, options, label, valueFieldName) ||
  (isEmptyValue(value) ? (allowEmpty && emptyLabel) || localize('core.notAnswered') : '');

/** The label of the option with this value. */
export function findLabel(
  value: unknown,
  options: ComponentProps<typeof SelectUnified>['options'] = [],
  labelFieldName = 'label',
  valueFieldName = 'value',
) {
  const { label, isMissing } = findShownEntry(options, value, { labelFieldName, valueFieldName });
  return isMissing ? '' : label;
}

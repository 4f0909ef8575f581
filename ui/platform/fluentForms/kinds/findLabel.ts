import type { ComponentProps } from 'react';
import type { SelectUnified } from '../../components/selection/SelectUnified';
import { findShownEntry } from '../../components/selection/selectEntries';

/** The name of the option that has the value. */
export function findLabel(
  value: unknown,
  options: ComponentProps<typeof SelectUnified>['options'] = [],
  labelFieldName = 'label',
  valueFieldName = 'value',
) {
  const { label, isMissing } = findShownEntry(options, value, { labelFieldName, valueFieldName });
  return isMissing ? '' : label;
}

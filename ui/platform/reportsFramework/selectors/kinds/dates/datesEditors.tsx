/*
 * Provides the editors for date selectors, by name. The rows in `datesRows` refer to them with the
 * same names as texts, so a renamed key has to change in both places.
 */
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { DateSelector } from './DateSelector';
import { listScoreDates } from './datesRows';

/** Selects which date of an employee counts, such as the first day at work. */
const EmployeeDateTypeSelector = createOptionsEditor('EmployeeDateTypeSelector', {
  parameter: 'DateType',
  list: 'items',
  valueField: 'id',
  labelField: 'display_name',
  isRequired: true,
});

/**
 * The options are listed at each render, so their labels are localized then. The choice is stored
 * in `selectedValue`, where the row's pill reads it.
 */
const ModelScoreDateSelector = ({ label, parameters, onChange }: SelectorProps) => (
  <SelectUnified
    ariaLabel={label}
    options={listScoreDates()}
    value={readText(parameters.selectedValue)}
    onChange={(selectedValue) => onChange({ selectedValue })}
  />
);

export const datesEditors: Editors = {
  DateSelector,
  EmployeeDateTypeSelector,
  ModelScoreDateSelector,
};

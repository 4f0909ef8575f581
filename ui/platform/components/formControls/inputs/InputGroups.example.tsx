/*
 * Shows a list of licences with a type and a date per row, which keeps the rows in state and feeds
 * each reported list back in.
 */
import { useState } from 'react';
import { SelectUnified } from '../../selection/SelectUnified';
import { DatePickerUnified } from '../dates/DatePickerUnified';
import { InputGroupsList } from './InputGroupsList';
import type { InputGroupRow } from './inputGroupRows';

const LICENCES = ['Forklift', 'Crane', 'First aid'].map((label) => ({ label, value: label }));
const configItems = [
  {
    Component: SelectUnified,
    name: 'type',
    componentProps: { label: 'Licence', options: LICENCES },
  },
  { Component: DatePickerUnified, name: 'date', componentProps: { label: 'Valid until' } },
];

export function RowsOfInputs() {
  // Error keys count rows from 0, so `1_date` marks the date 2026-12-31 in the second row. With
  // two rows at the start and a limit of four, two more can be added.
  const [rows, setRows] = useState<readonly InputGroupRow[]>([
    { rowKey: 1, values: { type: 'Forklift', date: '2027-03-15' } },
    { rowKey: 2, values: { type: 'First aid', date: '2026-12-31' } },
  ]);
  return (
    <InputGroupsList
      title="Licences"
      rows={rows}
      configItems={configItems}
      maxRows={4}
      errors={{ '1_date': true }}
      onChange={setRows}
    />
  );
}

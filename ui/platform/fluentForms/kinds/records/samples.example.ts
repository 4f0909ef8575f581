/*
 * Gives a sample value, and settings where the sample needs them, for each kind of field in the
 * records group. `renderKinds` merges these samples with those of the other groups, then puts
 * `value` and `uiTypeProps` into a field model, so their shapes must be what the field components
 * read.
 */
import { DatePickerUnified } from '../../../components/formControls/dates/DatePickerUnified';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { createEntry } from '../../../forms/addEntry/createEntry';
import type { Samples } from '../Samples.example';

/**
 * Shared by both table kinds. Each column's `name` is a key of the rows. No `rowKey` is set, so
 * the tables fall back to `id`, which each row therefore needs.
 */
const table = {
  value: [
    { id: 1, course: 'Forklift', passed: 'March 2027' },
    { id: 2, course: 'First aid', passed: 'December 2026' },
  ],
  uiTypeProps: {
    columns: [
      { name: 'course', label: 'Course' },
      { name: 'passed', label: 'Passed' },
    ],
  },
};

/**
 * The phone sample mixes filled numbers with an empty one. In the list of rows, each `name` in
 * `configItems` is a key of `values`, and two rows of at most three leave room for one more.
 */
export const samples: Samples<'records'> = {
  add_entry: { value: [createEntry([])] },
  address: {
    value: {
      country: 'DEU',
      address_line_1: 'Lange Straße',
      number: '12',
      zip: '10115',
      city: 'Berlin',
    },
    uiTypeProps: { layout: 1 },
  },
  phone_number: {
    value: {
      work_phone: { code: 49, number: '30 1234567', primary: true },
      home_phone: { code: 0, number: '', primary: false },
      cell_phone: { code: 49, number: '151 2345678', primary: false },
    },
  },
  input_group_list: {
    value: [
      { rowKey: 1, values: { licence: 'Forklift', date: '2027-03-15' } },
      { rowKey: 2, values: { licence: 'First aid', date: '2026-12-31' } },
    ],
    uiTypeProps: {
      maxRows: 3,
      configItems: [
        { Component: TextInput, name: 'licence', componentProps: { label: 'Licence' } },
        { Component: DatePickerUnified, name: 'date', componentProps: { label: 'Valid until' } },
      ],
    },
  },
  'file-input': { value: new File([], 'Résumé.pdf') },
  'file-upload': {
    value: { id: 1, display_name: 'Work permit.pdf', _links: { delete: '/ui/documents/1' } },
  },
  'simple-table': table,
  table,
};

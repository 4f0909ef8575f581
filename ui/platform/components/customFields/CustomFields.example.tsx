/*
 * Shows one sample field for most field types, once with inputs and once as text. The configs are
 * constant, and each view keeps its own copy of the values, which it merges into the configs on
 * every render.
 */
import { useState } from 'react';
import { LayoutColumns } from '../layout/LayoutColumns';
import { CustomField } from './CustomField';
import type { CustomFieldConfig } from './customFieldConfig';

const SIZES = ['Small', 'Medium', 'Large'].map((value, index) => ({ index, value }));
/**
 * Some values are edge cases: 'Extra large' is not among the sizes, so the list must show it as a
 * lost value, while the jacket's 2 is the `index` of 'Large'. Labels serve as React keys and must
 * differ.
 */
const FIELDS: CustomFieldConfig[] = [
  { type: 'CHAR', label: 'Locker', value: 'B 12' },
  { type: 'INT', label: 'Badge', value: 4471 },
  { type: 'FLOAT', label: 'Commute in km', value: 12.5 },
  { type: 'CURRENCY', label: 'Meal allowance', value: '1,250.00' },
  { type: 'LIST', label: 'Shirt', value: 'Extra large', items: SIZES },
  { type: 'LIST', label: 'Gloves', value: null, items: SIZES },
  { type: 'COMBOBOX', label: 'Jacket', value: 2, items: SIZES },
  { type: 'DATE', label: 'License valid until', value: '2028-03-15' },
  { type: 'TIME', label: 'Bus leaves at', value: '17:10' },
  { type: 'EMAIL', label: 'Private email', value: 'amelie@example.com' },
  { type: 'LINK', label: 'Portfolio', value: 'people.example.com/amelie' },
  { type: 'ACCOUNT', label: 'Mentor', value: { account_id: 7, display_name: 'Bram Visser' } },
  { type: 'TEXT_AREA', label: 'Allergies', value: '' },
  { type: 'BOOLEAN', label: 'Drives a forklift', value: true },
];

function Fields({ isEditable }: { isEditable: boolean }) {
  // Runs parallel to `FIELDS`: the value at a position belongs to the field there.
  const [values, setValues] = useState(FIELDS.map(({ value }) => value));
  return (
    <LayoutColumns isForm noPadding>
      {FIELDS.map((field, index) => (
        <CustomField
          key={field.label}
          customFiledCfg={{ ...field, index, value: values[index] }}
          isEditable={isEditable}
          onChange={(value) => setValues((old) => old.with(index, value))}
        />
      ))}
    </LayoutColumns>
  );
}

export const ToEdit = () => <Fields isEditable />;
export const ToRead = () => <Fields isEditable={false} />;

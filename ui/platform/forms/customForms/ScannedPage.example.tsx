/*
 * Renders two sample states of `PreviewContainer`: a page with fields of many types, and a
 * two-page form that has an error but no fields. The sample data has the shape of the service's
 * data and passes through `CustomFormModel.customForm` once, when the module loads, so the
 * container gets converted fields rather than raw ones. Both samples use the same page size.
 */
import { useState } from 'react';
import { CustomFormModel } from './CustomFormModel';
import type { CustomFormField, ServerField } from './customFormTypes';
import { PreviewContainer } from './PreviewContainer';

const SIZE = { width: 640, height: 420 };

/**
 * Lays fields out in two columns: odd ids at x 20, even ids at x 330, with 44 px per row. Id 5
 * gets y 20 + 2 * 44 = 108. `more` is spread last, so it can replace any default, such as the
 * size.
 */
const field = (
  id: number,
  type: string,
  label: string,
  value: ServerField['value'],
  more: Partial<ServerField> = {},
): ServerField => ({
  id,
  type,
  label,
  value,
  label_size: { width: 130, height: 28 },
  label_font: { font_size: 13 },
  field_font: { font_size: 14, font_face: 'Courier_New', text_color: '#1b3a8c' },
  size: { width: 160, height: 28 },
  position: { x: id % 2 ? 20 : 330, y: 20 + Math.floor((id - 1) / 2) * 44 },
  _access: { edit: true },
  ...more,
});
/**
 * The dropdown refers to an entry by id, so its value 2 means "Workshop".
 */
const list = {
  items: [
    { id: 1, value: 'Yard' },
    { id: 2, value: 'Workshop' },
  ],
};

const [page] = CustomFormModel.customForm(undefined, {
  id: 1,
  pages: [
    {
      number: 1,
      size: SIZE,
      fields: [
        field(1, 'CHAR', 'Name', 'Ioana Pătrașcu'),
        field(2, 'SSN', 'SSN', '123-45-6789'),
        field(3, 'DATE', 'Since', '2027-03-01'),
        field(4, 'TIME', 'At', '14:30'),
        field(5, 'MONEY', 'Cost', '1250.5'),
        field(6, 'DROPDOWN', 'Department', 2, { list }),
        field(7, 'CHECKBOX', 'May lift', 'true', { tooltip: 'Up to 60 t' }),
        field(8, 'RADIO_BUTTON', 'Wears glasses', 8),
        field(9, 'SIGN', 'Signature', 1, { signedBy: 'I. Pătrașcu', signedAt: '2027-03-02' }),
        field(10, 'SIGN', 'Approval', 0, { name: 'Sign here' }),
        field(11, 'TEXT_AREA', 'Remarks', 'Two lines,\nand a very long word: Wirtschaftsprüfung', {
          size: { width: 160, height: 90 },
        }),
        field(12, 'LABEL', '', 'Send it to <b>Human Resources</b>.'),
      ],
    },
  ],
}).pages;

export function AllKindsOfFields() {
  const [tapped, setTapped] = useState<CustomFormField>();
  return (
    <PreviewContainer
      fields={page?.fields}
      size={SIZE}
      pages={[{ number: 1 }]}
      highlightedFieldId={tapped?.id}
      onFiledClick={setTapped}
      withBackground
      withPaperEffect
    />
  );
}

export const BrokenPage = () => (
  <PreviewContainer
    size={SIZE}
    imageUrl="/ta/rest/no-such-page"
    pages={[{ number: 1 }, { number: 2 }]}
    selectedIndex={1}
    errors={{ pages: [{ number: 2, fields: [], hasErrors: true }] }}
    isWaitForContentLoaded
  />
);

/*
 * Describes a paper form of three pages, and what is already entered in it when an employee opens
 * it. Layout and entries are kept apart: pages hold fields with positions but no values, and a
 * filled form holds values under the ids of those fields. An id therefore has to be unique across
 * all pages, not just on its own. Fields come from one helper, which the checkboxes, the radio
 * buttons and the training table call with their own positions. Except for the signature itself,
 * each field names the signature on the last page as the one that signs it.
 */
import type { ServerField } from '../../../ui/platform/forms/customForms/customFormTypes';
import { departments } from './costCenters';
import type { Employee } from './employees';

type Value = ServerField['value'];

/**
 * Has no `value`, because the layout is a single constant for all employees. Their entries are in
 * `FilledForm`.
 */
export interface PaperField extends Omit<ServerField, '_access' | 'value'> {
  /** The text that is printed above the field, or beside a checkbox. By default, the field's label. */
  print?: string;
  isReadOnly?: boolean;
}

export interface PaperPage {
  number: number;
  size: { width: number; height: number };
  title: string;
  /** Lines of text that are printed on the page, with their positions. */
  lines?: { x: number; y: number; text: string; isBold?: boolean }[];
  fields: PaperField[];
}

/** What an employee has entered in a paper form, and the employee's signatures. */
export interface FilledForm {
  /**
   * By the id of the field. A field that is still empty has no key: at first, 201 is there, but
   * 200 isn't.
   */
  values: Record<number, Value>;
  signatures: Record<number, { signedBy: string; signedAt: string; signatureImg?: string }>;
}

/**
 * Fields are placed in the same unit as the page's size. Here they end at x = 722 at most, such as
 * 504 + 218, which leaves a margin of 72 on both sides.
 */
const PORTRAIT = { width: 794, height: 1123 };
const LANDSCAPE = { width: 1123, height: 794 };
/** The id of the signature field, with which employees sign all other fields. */
const SIGNATURE = 301;

/**
 * `field` splits this into a position and a size: [72, 210, 400, 36] is 400 wide and 36 high, at x
 * = 72 and y = 210.
 */
type Place = readonly [x: number, y: number, width: number, height: number];

/** A field of a paper form, on which the label is already printed. `label` is for screen readers. */
const field = (
  id: number,
  type: string,
  label: string,
  [x, y, width, height]: Place,
  more: Partial<PaperField> = {},
): PaperField => ({
  id,
  type,
  label,
  name: `field_${id}`,
  hide_label_on_form: true,
  label_size: { width: 0, height: 0 },
  position: { x, y },
  size: { width, height },
  field_font: { text_color: '#1b3a8c', font_size: 15, font_face: 'Courier_New' },
  sign_field_id: type === 'SIGN' ? null : SIGNATURE,
  ...more,
});
/**
 * The boxes share one y, so they stand in a row and differ only in x. Each keeps a name of its
 * own, such as `field_108`.
 */
const box = (id: number, label: string, x: number, tooltip: string) =>
  field(id, 'CHECKBOX', label, [x, 596, 16, 16], { tooltip });
/**
 * Both buttons have the same name instead of `field_106` and `field_107`, which marks them as
 * answers to one question. Only "Yes" or "No" is printed, as the question stands above them, but
 * the label repeats the topic for those who don't see it.
 */
const glasses = (id: number, print: string, x: number) =>
  field(id, 'RADIO_BUTTON', `Glasses: ${print}`, [x, 494, 18, 18], {
    print,
    name: 'glasses',
    required: true,
  });

/**
 * The x positions and the order of the columns match the headings in the `lines` of page 2, so
 * change both together.
 */
const DRILLS = [0, 1, 2, 3].flatMap((row) => {
  // The lines begin at 230, 294, 358 and 422. As fields are 36 high, 28 remain between two lines.
  const y = 230 + row * 64;
  // Steps of ten leave room for the five columns: the third line has the ids 220 to 224.
  // `createFilledForm` refers to ids of the first line.
  const id = 200 + row * 10;
  const name = (column: string) => `${column}, line ${row + 1}`;
  // Without the empty text, the label would be printed above each field, though the column has a
  // heading already.
  const bare = { print: '' };
  return [
    field(id, 'DATE', name('Date'), [72, y, 140, 36], bare),
    field(id + 1, 'TIME', name('Begins at'), [228, y, 110, 36], bare),
    field(id + 2, 'NUMERIC', name('Hours'), [354, y, 90, 36], bare),
    field(id + 3, 'CHAR', name('Subject'), [460, y, 400, 36], { ...bare, max_length: 40 }),
    field(id + 4, 'MONEY', name('Cost'), [876, y, 170, 36], {
      ...bare,
      ein_currency_code: 'USD',
    }),
  ];
});

/** The yearly declaration of crane operators. */
export const craneForm: { id: number; name: string; description: string; pages: PaperPage[] } = {
  id: 1,
  name: 'Crane operator’s yearly declaration',
  description: 'Fill in all that is marked with a star, then sign the last page.',
  pages: [
    {
      number: 1,
      size: PORTRAIT,
      title: 'Crane operator’s yearly declaration',
      lines: [
        { x: 72, y: 150, text: 'To be filled in by the operator. * Required' },
        { x: 72, y: 470, text: 'Do you wear glasses or lenses at work? *', isBold: true },
        { x: 72, y: 572, text: 'Which loads may you lift?', isBold: true },
      ],
      fields: [
        field(101, 'CHAR', 'Full name', [72, 210, 400, 36], { required: true, max_length: 60 }),
        field(102, 'DATE', 'Date of birth', [504, 210, 218, 36]),
        field(103, 'SSN', 'Social Security number', [72, 296, 218, 36]),
        field(104, 'DROPDOWN', 'Department', [322, 296, 400, 36], {
          required: true,
          list: {
            items: departments.map(({ name }, index) => ({ id: index + 1, value: name })),
            allow_empty: true,
          },
        }),
        field(105, 'EMAIL', 'Private email', [72, 382, 650, 36]),
        glasses(106, 'Yes', 72),
        glasses(107, 'No', 172),
        box(108, 'Up to 20 t', 72, 'License A'),
        box(109, 'Up to 60 t', 212, 'License B'),
        box(110, 'More than 60 t', 352, 'License C'),
        field(111, 'TEXT_AREA', 'Accidents and near misses', [72, 680, 650, 180], {
          max_length: 1000,
        }),
      ],
    },
    {
      number: 2,
      size: LANDSCAPE,
      title: 'Training of the last twelve months',
      lines: [
        { x: 72, y: 212, text: 'Date', isBold: true },
        { x: 228, y: 212, text: 'Begins at', isBold: true },
        { x: 354, y: 212, text: 'Hours', isBold: true },
        { x: 460, y: 212, text: 'Subject', isBold: true },
        { x: 876, y: 212, text: 'Cost (USD)', isBold: true },
      ],
      fields: DRILLS,
    },
    {
      number: 3,
      size: PORTRAIT,
      title: 'Declaration',
      lines: [
        {
          x: 72,
          y: 180,
          text: 'I have answered all questions truthfully. I report every change of',
        },
        { x: 72, y: 204, text: 'my health that matters for the safety of others, at once.' },
      ],
      fields: [
        field(300, 'DATE_SUBMITTED', 'Date', [72, 300, 218, 36], { isReadOnly: true }),
        field(SIGNATURE, 'SIGN', 'Signature', [322, 260, 400, 76], {
          required: true,
          name: 'Sign here',
          signature_key: 'crane-declaration',
        }),
      ],
    },
  ],
};

/**
 * Fills in the name and a part of the first training line, whose date (200) and cost (204) stay
 * empty. Nothing is signed yet. Each call creates new objects, so entries in one form don't show
 * up in another. Hours are a string, like the other values.
 */
export const createFilledForm = (employee: Employee): FilledForm => ({
  values: {
    101: `${employee.first_name} ${employee.last_name}`,
    201: '14:30',
    202: '6',
    203: 'Rigging',
  },
  signatures: {},
});

/** The kinds of company custom fields that forms show. */
export const SHOWN_FIELD_TYPES = [
  'CHAR',
  'EMAIL',
  'TEXT_AREA',
  'INT',
  'NUMERIC',
  'CURRENCY',
  'DATE',
  'TIME',
  'LIST',
  'LINK',
];

interface CustomFieldItem {
  index: number | string;
  value: string | number;
}

/** A company custom field as the service defines it. */
export interface CustomFieldRecord {
  index: number | string;
  type: string;
  label?: string;
  required?: boolean;
  max_length?: number;
  length?: number;
  items?: CustomFieldItem[];
  /** Whether the user can type a value that isn't among the field's choices. */
  allow_new?: boolean;
  default_value?: string | number;
}

/** A custom field's stored value. It belongs to the field with the same index. */
export interface CustomFieldValue {
  index: number | string;
  value?: string | number | boolean | null;
}

/** A time and its marker, "am" or "pm". */
export type TimeAndMarker = [time: string, marker: string];

export type CustomFieldContent = string | number | boolean | TimeAndMarker;

export type CustomFieldChoice =
  | { index: number | string; value: string | number; selected: 'selected' | '' }
  /** An option of a field in which the user can also type other values: `{ [index]: value }`. */
  | Record<string, string | number>;

/** A custom field as a form renders it. Its flags are texts, as attributes in markup need them. */
export interface CustomFieldView {
  index: number | string;
  value: CustomFieldContent;
  items?: CustomFieldChoice[];
  label?: string;
  type: string;
  name: string;
  required: 'required' | '';
  disabled: '';
  length?: number;
  allow_new?: boolean;
}

import type { InputTextAlign, InputWidth } from '../LibraryConstants';

export const CUSTOM_FIELD_TYPE = {
  CHAR: 'CHAR',
  TEXT_AREA: 'TEXT_AREA',
  INT: 'INT',
  NUMERIC: 'NUMERIC',
  FLOAT: 'FLOAT',
  CURRENCY: 'CURRENCY',
  LIST: 'LIST',
  COMBOBOX: 'COMBOBOX',
  DATE: 'DATE',
  TIME: 'TIME',
  LINK: 'LINK',
  EMAIL: 'EMAIL',
  BOOLEAN: 'BOOLEAN',
  ACCOUNT: 'ACCOUNT',
} as const;
export type CustomFieldType = keyof typeof CUSTOM_FIELD_TYPE;

/** A field that a company has added to its records, with its value. */
export interface CustomFieldConfig {
  type?: CustomFieldType;
  name?: string;
  label?: string;
  ariaLabel?: string;
  value?: unknown;
  /** Identifies the custom field: `onChange` receives the index together with the new value. */
  index?: number | string;
  required?: boolean;
  disabled?: boolean;
  isReadOnly?: boolean;
  isErr?: boolean;
  maxLength?: number;
  widthSettings?: InputWidth;
  isLabelWrap?: boolean;
  displayLabel?: boolean;

  /** The options of a list, with the fields `index` and `value`, unless other field names are set. */
  items?: readonly object[];
  isSortAscending?: boolean;
  labelFieldName?: string;
  valueFieldName?: string;
  /** Whether a list in a form has an empty option. Outside of forms, lists always have one. */
  addEmpty?: boolean;
  /** The service sets this if the field is a list. The client doesn't use the content. */
  options?: readonly unknown[];
  allowEmpty?: boolean;

  min?: number;
  max?: number;
  isFixedFraction?: boolean;
  negative?: boolean;
  /** The number of decimals in a number field. */
  fraction?: number;
  textAlign?: InputTextAlign;
  currencyCode?: string;
  decimalLength?: number;
  isCurrencyIconHidden?: boolean;

  minDate?: string;
  maxDate?: string;
  isApplyChangeOnBlur?: boolean;
  /** For a field that holds an employee: limits which employees the user can find. */
  filter?: object;
  /** Style modifiers, which only checkboxes use. */
  modifiers?: string;
}

/** The type of a field that the service describes: one with options is a list, or a combobox when it may be empty. */
export function getFieldType({ type, options, allowEmpty }: CustomFieldConfig) {
  if (!options) return type;
  return allowEmpty ? CUSTOM_FIELD_TYPE.COMBOBOX : CUSTOM_FIELD_TYPE.LIST;
}

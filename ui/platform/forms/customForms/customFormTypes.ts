/** Types of personal ids, which are masked except for their end. Companies define the last ten types. */
export const CUSTOM_FORM_ID_TYPES = {
  NIN: 'NIN',
  SSN: 'SSN',
  SIN: 'SIN',
  BSN: 'BSN',
  TFN: 'TFN',
  NSS: 'NSS',
  OTHER_1: 'OTHER_1',
  OTHER_2: 'OTHER_2',
  OTHER_3: 'OTHER_3',
  OTHER_4: 'OTHER_4',
  OTHER_5: 'OTHER_5',
  OTHER_6: 'OTHER_6',
  OTHER_7: 'OTHER_7',
  OTHER_8: 'OTHER_8',
  OTHER_9: 'OTHER_9',
  OTHER_10: 'OTHER_10',
} as const;

/** The types of fields in scanned forms. The values are the service's own. */
export const CUSTOM_FORM_FIELD_TYPE = {
  ...CUSTOM_FORM_ID_TYPES,
  INT: 'INT',
  CHAR: 'CHAR',
  DATE: 'DATE',
  DATE_SUBMITTED: 'DATE_SUBMITTED',
  TIME: 'TIME',
  SIGN: 'SIGN',
  NUM: 'NUMERIC',
  MONEY: 'MONEY',
  LINK: 'LINK',
  EMAIL: 'EMAIL',
  SELECT: 'SELECT',
  DROPDOWN: 'DROPDOWN',
  TEXT: 'TEXT_AREA',
  CHECKBOX: 'CHECKBOX',
  COMBOBOX: 'COMBOBOX',
  SYSTEM_ACCOUNT: 'ACCOUNT',
  RADIO_BUTTON: 'RADIO_BUTTON',
  CONTACTS: 'CONTACTS',
  ADDRESS_STATE: 'ADDRESS_STATE',
  /** The beginning of the field types "COST_CENTER_1", "COST_CENTER_2" and so on. */
  COST_CENTER: 'COST_CENTER',
  /** Stands for all field types that end in "_PROFILE". */
  PROFILE: 'PROFILE',
  LABEL: 'LABEL',
  JOB_DESCRIPTION: 'JOB_DESCRIPTION',
  PAY_GRADE: 'PAY_GRADE',
} as const;

export interface PageSize {
  width: number;
  height: number;
}

export interface CustomFormFont {
  text_color?: string;
  font_size?: number;
  /** A font's name, with "_" for its first blank. */
  font_face?: string;
  /** May hold "ITALIC" and "BOLD". */
  font_style?: string;
}

export interface CustomFormAccess {
  edit?: boolean;
  /** Whether the field needn't be filled in yet, such as a signature that waits for other fields. */
  skip_sign_field_validation?: boolean;
  formItemEditable?: boolean;
}

type Id = number | string;

/** A selected profile, cost center or similar record. */
export interface ChosenRecord {
  id?: Id | null;
  display_name?: string;
}
export type CustomFormValue = string | number | boolean | ChosenRecord | null;

/** An entry of a field's list. The blank entry has an empty label, but no id and no value. */
export interface ListItem {
  id?: Id | null;
  value?: string | null;
  label?: string;
}

export interface CustomFormList {
  items?: ListItem[];
  allow_new?: boolean;
  allow_empty?: boolean;
}

export interface UserMessage {
  severity: 'ERROR' | 'WARN' | 'INFO' | (string & {});
  text: string;
}

/** The properties that a form's field has in the service's data and on the screen. Sizes are in px. */
interface SharedField {
  id: number;
  name?: string;
  type: string;
  min_length?: number;
  max_length?: number;
  label?: string;
  label_size?: PageSize;
  label_font?: CustomFormFont;
  field_font?: CustomFormFont;
  required?: boolean;
  _access?: CustomFormAccess;
  errors?: readonly string[];
  signedBy?: string;
  signedAt?: string;
  size: PageSize;
  /** The field's distance from the upper left corner of the form's page. */
  position: { x: number; y: number };
  hide_label_on_form?: boolean;
  tooltip?: string;
  default_value?: CustomFormValue;
  /** The id of the signature field whose signature covers this field's value, too. */
  sign_field_id?: number | null;
  value?: CustomFormValue;
  ein_currency_code?: string;
  signature_key?: string;
  _links?: Record<string, string>;
  /** The picture of the signature: the base64 text of a PNG. */
  signatureImg?: string;
  list?: CustomFormList;
  renderList?: unknown;
  unMaskedInput?: string;
}

export interface ServerField extends SharedField {
  items?: (ListItem & ChosenRecord)[];
}

/** A field of a scanned form, as screens render and edit it. */
export interface CustomFormField extends SharedField {
  /** The type as which the field is rendered. It can differ from `type`. */
  renderType: string;
  disabled: boolean;
  savedValue?: CustomFormValue;
  items?: ChosenRecord[];
  /** The title of the popup in which the user selects a profile. */
  title?: string;
  /** The number in the field's type, counted from 0: "COST_CENTER_2" has the index 1. */
  ccIndex?: number;
  allow_new?: boolean;
  allow_empty?: boolean;
  maskedInput?: string;
  previewField?: string;
  isMaskIconToggle?: boolean;
}

interface SharedPage {
  /** The number of the form's page, from 1. */
  number: number;
  _links?: Record<string, string>;
  size?: PageSize;
}
export interface ServerPage extends SharedPage {
  fields?: ServerField[];
}
export interface CustomFormPage extends SharedPage {
  fields: CustomFormField[];
}

interface SharedForm {
  id: number | string;
  employee?: unknown;
  name?: string;
  description?: string;
  _links?: Record<string, string>;
  _has_unsupported_fields?: boolean;
  conditional_rules?: unknown;
  is_image_form_first?: boolean;
  is_locked?: boolean;
  signature_key?: string;
  confirm_text?: string;
  documents?: unknown;
}
export interface ServerForm extends SharedForm {
  pages?: ServerPage[];
  _notes_count?: number;
}
export interface CustomForm extends SharedForm {
  notesCount?: number;
  success: true;
  pages: CustomFormPage[];
}

/** The errors and messages of a form by page. Pages without any aren't included. */
export interface CustomFormErrorSummary<Field = unknown> {
  pages: {
    number: number;
    fields: Field[];
    hasErrors?: true;
    errorsCount?: number;
    warningsCount?: number;
    infosCount?: number;
  }[];
  /** The number of the form's first page with errors. */
  firstPageIndex?: number;
  totalErrors?: number;
  totalWarns?: number;
  totalInfos?: number;
  hasAnyErrors?: boolean;
  anyMessages?: boolean;
  success?: boolean;
}

export const isProfile = (type: string) => type.endsWith('_PROFILE');
export const isCostCenter = (type: string) => type.startsWith(CUSTOM_FORM_FIELD_TYPE.COST_CENTER);
export const isIdType = (type: string) => Object.hasOwn(CUSTOM_FORM_ID_TYPES, type);

/** The id of the entry selected in a field's list. A pay grade may also contain a step: "12|3". */
export const getListedId = (type: string, value: unknown) =>
  type.startsWith(CUSTOM_FORM_FIELD_TYPE.PAY_GRADE) ? String(value ?? '').split('|')[0] : value;

/** Compares ids, which may be numbers or texts. An empty id never matches. */
export const isSameId = (a: unknown, b: unknown) =>
  String(a ?? '') !== '' && String(a ?? '') === String(b ?? '');

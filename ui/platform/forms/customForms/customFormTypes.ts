/** Numbers of these kinds are hidden but for their end. Companies define the last ten for themselves. */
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

/** What fields of scanned forms can hold, in the service's words. */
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
  /** The beginning of the types "COST_CENTER_1", "COST_CENTER_2" and so on. */
  COST_CENTER: 'COST_CENTER',
  /** Stands for all types that end in "_PROFILE". */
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
  /** Nobody can fill it in until it is signed. */
  skip_sign_field_validation?: boolean;
  formItemEditable?: boolean;
}

type Id = number | string;

/** A profile, a cost center or the like that was chosen. */
export interface ChosenRecord {
  id?: Id | null;
  display_name?: string;
}
export type CustomFormValue = string | number | boolean | ChosenRecord | null;

/** An entry of a list. The blank one has a label in place of a value, and no id. */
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

/** What the service and the screens call alike. All sizes are those of the page in px. */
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
  /** From the page's upper left corner. */
  position: { x: number; y: number };
  hide_label_on_form?: boolean;
  tooltip?: string;
  default_value?: CustomFormValue;
  /** The id of the signature that covers the field. */
  sign_field_id?: number | null;
  value?: CustomFormValue;
  ein_currency_code?: string;
  signature_key?: string;
  _links?: Record<string, string>;
  /** The base64 text of a PNG picture. */
  signatureImg?: string;
  list?: CustomFormList;
  renderList?: unknown;
  unMaskedInput?: string;
}

export interface ServerField extends SharedField {
  items?: (ListItem & ChosenRecord)[];
}

/** A field as screens draw and edit it. */
export interface CustomFormField extends SharedField {
  /** The type as which it is drawn, where that isn't its own. */
  renderType: string;
  disabled: boolean;
  savedValue?: CustomFormValue;
  items?: ChosenRecord[];
  /** Of the popup in which a profile is chosen. */
  title?: string;
  /** Which cost center it is, from 0. */
  ccIndex?: number;
  allow_new?: boolean;
  allow_empty?: boolean;
  maskedInput?: string;
  previewField?: string;
  isMaskIconToggle?: boolean;
}

interface SharedPage {
  /** From 1. */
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

/** What is wrong, page by page. Pages without a word aren't listed. */
export interface CustomFormErrorSummary<Field = unknown> {
  pages: {
    number: number;
    fields: Field[];
    hasErrors?: true;
    errorsCount?: number;
    warningsCount?: number;
    infosCount?: number;
  }[];
  /** The number of the first page with errors. */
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

/** The entry of its list that a field's value names. A pay grade's may have a step: "12|3". */
export const getListedId = (type: string, value: unknown) =>
  type.startsWith(CUSTOM_FORM_FIELD_TYPE.PAY_GRADE) ? String(value ?? '').split('|')[0] : value;

/** Ids come as numbers or as texts. */
export const isSameId = (a: unknown, b: unknown) =>
  String(a ?? '') !== '' && String(a ?? '') === String(b ?? '');

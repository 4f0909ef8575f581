import { localize } from '@tovu/i18n';
import { readRecords } from '../../core/collections/readRecords';
import { isValidTime, now } from '../../core/dates/userDates';
import { getMaskedValue } from '../../core/text/stringUtils';
import {
  type ChosenRecord,
  CUSTOM_FORM_FIELD_TYPE,
  type CustomForm,
  type CustomFormField,
  type CustomFormPage,
  type CustomFormValue,
  isCostCenter,
  isIdType,
  isProfile,
  type ListItem,
  type ServerField,
  type ServerForm,
} from './customFormTypes';
import './texts';

const TYPE = CUSTOM_FORM_FIELD_TYPE;

/** Numbers with more digits aren't exact in JavaScript, so they stay texts. */
const EXACT_DIGITS = 15;

/** Converts the service's record of a scanned form to the one that the client renders and edits. */
export function readCustomForm(form: ServerForm): CustomForm {
  const pages = readRecords(form.pages).map(
    ({ number, _links, size, fields }): CustomFormPage => ({
      number,
      _links,
      size,
      fields: readRecords(fields).map(readField),
    }),
  );
  sortPages(pages);
  return {
    employee: form.employee,
    id: form.id,
    name: form.name,
    description: form.description,
    _links: form._links,
    _has_unsupported_fields: form._has_unsupported_fields,
    conditional_rules: form.conditional_rules,
    is_image_form_first: form.is_image_form_first,
    is_locked: form.is_locked,
    signature_key: form.signature_key,
    confirm_text: form.confirm_text,
    documents: form.documents,
    notesCount: form._notes_count,
    success: true,
    pages,
  };
}

export function sortPages(pages: { number: number }[]) {
  pages.sort((a, b) => a.number - b.number);
}

function readField(server: ServerField): CustomFormField {
  const { type } = server;
  const field: CustomFormField = {
    id: server.id,
    name: server.name,
    type,
    renderType: type === TYPE.DATE_SUBMITTED ? TYPE.DATE : type,
    min_length: server.min_length,
    max_length: server.max_length,
    label: server.label,
    label_size: server.label_size,
    label_font: server.label_font,
    field_font: server.field_font,
    required: server.required,
    errors: server.errors,
    signedBy: server.signedBy,
    signedAt: server.signedAt,
    size: server.size,
    position: server.position,
    _access: server._access,
    hide_label_on_form: server.hide_label_on_form,
    tooltip: server.tooltip,
    sign_field_id: server.sign_field_id ?? null,
    disabled: server._access?.edit === false || type === TYPE.DATE_SUBMITTED,
    value: readValue(server),
    ...(server.default_value && { default_value: server.default_value }),
  };
  if (isProfile(type)) return { ...field, ...readProfile(server) };
  if (isCostCenter(type)) return { ...field, ...readCostCenter(server) };
  return { ...field, ...readDetails(server), ...readList(server) };
}

function readValue({ type, value }: ServerField): CustomFormValue | undefined {
  switch (type) {
    case TYPE.MONEY:
    case TYPE.INT:
    case TYPE.NUM:
      return readNumber(value);
    case TYPE.DATE_SUBMITTED:
      return value || now().toPlainDateTime().toString({ smallestUnit: 'second' });
    case TYPE.TIME:
      return isValidTime(value) ? value : '';
    case TYPE.CHECKBOX:
      return value ? ['true', '1'].includes(String(value)) : value;
    case TYPE.RADIO_BUTTON:
      return readWhole(value) ?? value;
    case TYPE.EMAIL:
    case TYPE.LINK:
      return typeof value === 'string' ? value.trim() : value;
    default:
      return value;
  }
}

/** A text that isn't a number, or would lose digits as a number, stays as it is. */
function readNumber(value: ServerField['value']) {
  if (typeof value !== 'string' || !value.trim()) return value;
  const isExact = value.replace(/\D/g, '').length <= EXACT_DIGITS;
  return isExact && Number.isFinite(Number(value)) ? Number(value) : value;
}

/** The whole number at the beginning of a value. */
export function readWhole(value: unknown) {
  const number = Number.parseInt(String(value), 10);
  return Number.isNaN(number) ? undefined : number;
}

/** The properties of a form's field that only some types of fields have. */
function readDetails(server: ServerField): Partial<CustomFormField> {
  const { type, value, signature_key, _links, signatureImg, ein_currency_code } = server;
  if (type === TYPE.MONEY) return { ein_currency_code };
  if (type === TYPE.SIGN) return { signature_key, _links, signatureImg };
  if (type === TYPE.EMAIL || type === TYPE.LINK) return { savedValue: readValue(server) };
  if (!isIdType(type)) return {};
  const maskedInput = maskInputValue(value);
  return {
    maskedInput,
    previewField: maskedInput,
    isMaskIconToggle: false,
    unMaskedInput: server.unMaskedInput || String(value ?? ''),
  };
}

/** Masks a value except for its last four characters. A value with "*" is masked already. */
export function maskInputValue(value: unknown, isMasked = true): string {
  const text = String(value ?? '');
  return isMasked && !text.includes('*') ? getMaskedValue(text) : text;
}

const HR_PROFILES = `
  ACCESS BENEFIT COMPETENCY HOLIDAY LABOR_DISTRIBUTION LOA PST_POPULATION PAY_PERIOD PAY_PREP
  PERFORMANCE_REVIEW RETIREMENT_PLAN SECURITY TS_AUTO_POPULATION TIMESHEET TRAINING WORK_SCHEDULE
  WORKDAY_BREAKDOWN ACCRUAL BRADFORD_FACTOR POINTS PAY_CALC`;

/** The key of the text that names each kind of profile, such as the profiles for time sheets. */
const PROFILE_NAMES: Record<string, string> = {
  ROLE_PROFILE: 'settings.persona',
  QUENTA_LEARNING_PROFILE: 'settings.learningProfile',
  ...Object.fromEntries(
    HR_PROFILES.trim()
      .split(/\s+/)
      .map((name) => [`${name}_PROFILE`, `hr.${name}_PROFILE`]),
  ),
};

function readProfile(server: ServerField): Partial<CustomFormField> {
  const { type, list, value } = server;
  const alone = value ? [toRecord(value)] : undefined;
  const items = (list ? list.items : (server.items ?? alone))?.map(toChosen);
  const chosenIds = [value, (value as ChosenRecord | null)?.id].map(readWhole);
  const name = PROFILE_NAMES[type];
  return {
    renderType: TYPE.PROFILE,
    items,
    title: name
      ? localize('core.browseAndSelectNamed', [localize(name)])
      : localize('core.browseAndSelect'),
    value: value
      ? items?.find(({ id }) => readWhole(id) !== undefined && chosenIds.includes(readWhole(id)))
      : undefined,
  };
}

/** Converts a selected value to a record. The service may have sent the id alone. */
const toRecord = (value: NonNullable<CustomFormValue>): ListItem & ChosenRecord =>
  typeof value === 'object' ? value : { id: typeof value === 'number' ? value : String(value) };

const toChosen = (item: ListItem & ChosenRecord): ChosenRecord =>
  'value' in item ? { id: item.id, display_name: item.value ?? '' } : item;

function readCostCenter({ type, list, renderList }: ServerField): Partial<CustomFormField> {
  const first = list?.items?.[0];
  return {
    renderType: TYPE.COST_CENTER,
    renderList,
    ccIndex: Number(type.split('_').pop()) - 1,
    ...(first && { value: toChosen(first) }),
  };
}

function readList(server: ServerField): Partial<CustomFormField> {
  if (!server.list?.items) return {};
  const { type } = server;
  // The list is copied, so that the service's record stays unchanged.
  const list = { ...server.list, items: dropBlankItems(server.list.items) };
  const field = { ...server, list };
  const read = {
    list,
    renderList: getFieldList(field),
    value: getFieldValue(field),
    allow_new: type !== TYPE.ADDRESS_STATE && list.allow_new,
    allow_empty: list.allow_empty,
  };
  if (type === TYPE.SYSTEM_ACCOUNT) return read;
  if (type === TYPE.ADDRESS_STATE) return { ...read, renderType: TYPE.COMBOBOX };
  if (type === TYPE.PAY_GRADE) return { ...read, items: list.items.map(toChosen) };
  if (list.allow_new) return { ...read, renderType: TYPE.COMBOBOX };
  listEmptyValue(field);
  return { ...read, renderType: TYPE.SELECT };
}

export const dropBlankItems = (items: readonly ListItem[]) =>
  readRecords(items).filter(({ id }) => id);

/** Adds a blank entry at the top of a field's list if the user may leave the field empty. */
export function listEmptyValue({ list }: Pick<ServerField, 'list'>) {
  if (list?.allow_empty) list.items?.unshift({ value: null, label: '' });
}

export const getFieldList = ({ list }: Pick<ServerField, 'list'>) =>
  (list?.items ?? []).map(({ id, value }) => ({ label: value || '', value: id, key: id }));

/** The initial value of a field. If a list can't be left empty, its first entry is selected. */
export function getFieldValue({ value, default_value, list }: ServerField | CustomFormField) {
  return value || default_value || (list?.allow_empty ? '' : list?.items?.[0]?.id);
}

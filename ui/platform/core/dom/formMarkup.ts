import { Config } from '@tovu/runtime';
import { getUserDatePattern } from '../dates/dateFormatUtils';
import { readDate } from '../dates/datePatterns';

type Field = HTMLInputElement | HTMLSelectElement | HTMLTextAreaElement | HTMLButtonElement;

interface FormField {
  name: string;
  value: unknown;
  data?: DOMStringMap;
}

interface FormFieldOptions {
  skipDisabled?: boolean;
  readDataAttrs?: boolean;
  skipFalsyValues?: boolean;
  checkBoxValueFn?: (field: HTMLInputElement) => unknown;
  textValueFn?: (field: HTMLInputElement) => unknown;
  radioValueFn?: (field: HTMLInputElement) => unknown;
  dateTransformFn?: (field: HTMLInputElement) => unknown;
}

/** The named fields of a server-rendered form. By default, empty and disabled ones are left out. */
export function getFormFields(
  form: HTMLFormElement,
  {
    skipDisabled = true,
    readDataAttrs = true,
    skipFalsyValues = true,
    checkBoxValueFn = (field) => field.checked,
    textValueFn = (field) => field.value || null,
    radioValueFn = (field) => (field.checked ? field.value : null),
    // Text that isn't a date goes to the service as typed, and the service rejects it.
    dateTransformFn = ({ value }) => readDate(value, getUserDatePattern())?.toString() ?? value,
  }: FormFieldOptions = {},
) {
  const readValue = (field: Field) => {
    if (!(field instanceof HTMLInputElement)) return field.value;
    if (field.placeholder && field.placeholder === Config.dateHolder) return dateTransformFn(field);
    if (field.type === 'checkbox') return checkBoxValueFn(field);
    if (field.type === 'radio') return radioValueFn(field);
    return field.type === 'text' ? textValueFn(field) : field.value;
  };
  const fields: FormField[] = [];
  for (const element of form.elements) {
    const field = element as Field;
    if (!field.name || (skipDisabled && field.disabled)) continue;
    const value = readValue(field);
    if (skipFalsyValues && !value && value !== 0) continue;
    fields.push({ name: field.name, value, ...(readDataAttrs && { data: { ...field.dataset } }) });
  }
  return fields;
}

type Fields = Record<string, unknown>;

/** The fields of the first form in `$form` as a nested record: "a.b" is in "a", and "a[]" is a list. */
export function serializeForm($form: ArrayLike<HTMLFormElement>, options?: FormFieldOptions) {
  if (Array.isArray($form)) {
    console.error('serializeForm -> $form is ARRAY!');
    return undefined;
  }
  const record: Fields = {};
  const form = $form[0];
  for (const { name, value } of form ? getFormFields(form, options) : []) {
    setField(record, name, value ?? '');
  }
  return record;
}

function setField(record: Fields, name: string, value: unknown) {
  const path = name.split('.');
  const last = path.pop() ?? '';
  let level: Fields | unknown[] = record;
  for (const part of path) {
    const isList = part.endsWith('[]');
    level = open(level, isList ? part.slice(0, -2) : part, isList ? [] : {});
  }
  const [, listKey] = /^(.*)\[.*\]$/.exec(last) ?? [];
  const list = listKey ? open(level, listKey, []) : level;
  if (listKey !== undefined && Array.isArray(list)) {
    list.push(value);
    return;
  }
  const fields = toFields(level);
  // Empty fields don't overwrite a value of the same name, such as that of the selected radio button.
  if (value !== '' || !Object.hasOwn(fields, last)) fields[last] = value;
}

/** The record or list at a key; a new one when there is none. */
function open(level: Fields | unknown[], key: string, fresh: Fields | unknown[]) {
  const fields = toFields(level);
  if (!Object.hasOwn(fields, key) || typeof fields[key] !== 'object') fields[key] = fresh;
  return fields[key] as Fields | unknown[];
}

/** Returns the record for the next part of a field's name. For a list, this is a new item at its end. */
function toFields(level: Fields | unknown[]) {
  if (!Array.isArray(level)) return level;
  const item: Fields = {};
  level.push(item);
  return item;
}

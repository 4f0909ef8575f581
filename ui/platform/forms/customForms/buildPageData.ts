import {
  type ChosenRecord,
  CUSTOM_FORM_FIELD_TYPE,
  type CustomFormField,
  type CustomFormPage,
  type CustomFormValue,
  isProfile,
} from './customFormTypes';
import { dropBlankItems, readWhole } from './readCustomForm';

type Value = CustomFormValue | undefined;

const TYPE = CUSTOM_FORM_FIELD_TYPE;

const isRecord = (value: Value): value is ChosenRecord =>
  typeof value === 'object' && value !== null;

/** Gives all radio buttons of a group the same value: that of the selected button, or null. */
function spreadOverGroups<Entry extends { value?: Value }>(
  fields: readonly CustomFormField[],
  entries: readonly Entry[],
  isInGroup: (field: CustomFormField) => boolean,
  getChosen: (field: CustomFormField) => Value,
) {
  const chosen = new Map<string | undefined, Value>();
  for (const field of fields) {
    const value = isInGroup(field) && !chosen.has(field.name) ? getChosen(field) : undefined;
    if (value !== undefined) chosen.set(field.name, value);
  }
  return entries.map((entry, place) => {
    const field = fields[place];
    return field && isInGroup(field) ? { ...entry, value: chosen.get(field.name) ?? null } : entry;
  });
}

/** The id of a selected record. The service may have sent the id alone. */
const readChoice = (value: Value) => (isRecord(value) ? value.id : value) || null;

/** The payload of a page that the employee has filled in. */
export function buildPageData({ number, fields }: CustomFormPage) {
  const entries = fields.map(({ id, value, renderType }) => {
    const isChoice = renderType === TYPE.COST_CENTER || renderType === TYPE.PROFILE;
    return { id, value: isChoice ? readChoice(value) : value };
  });
  return {
    number,
    fields: spreadOverGroups(
      fields,
      entries,
      ({ type }) => type === TYPE.RADIO_BUTTON,
      ({ value }) => (value || value === 0 ? value : undefined),
    ),
  };
}

/** The payload of a page that the HR department has filled in. */
export function buildPageDataForHR<Page extends Partial<CustomFormPage>>(page: Page) {
  const { number, fields } = page;
  if (!fields) return page;
  return {
    number,
    fields: spreadOverGroups(
      fields,
      fields.map(describeForHR),
      ({ type, renderType }) => type === TYPE.RADIO_BUTTON && renderType === TYPE.RADIO_BUTTON,
      ({ id, value }) => (readWhole(value) === id ? id : undefined),
    ),
  };
}

function describeForHR(field: CustomFormField) {
  const { id, name, type, min_length, max_length, required, _access, label, value } = field;
  return {
    id,
    name,
    type,
    min_length,
    max_length,
    required,
    _access,
    ...(label && { label }),
    ...(type === TYPE.SIGN && { signature_key: field.signature_key }),
    ...describeChoice(field, value),
  };
}

function describeChoice({ type, renderType, list }: CustomFormField, value: Value) {
  if (renderType === TYPE.PROFILE || isProfile(type)) {
    return { value: isRecord(value) ? value.id : value };
  }
  if (renderType === TYPE.COST_CENTER) {
    if (!isRecord(value)) return { value };
    return {
      value: value.id,
      list: { items: [{ id: value.id, value: value.display_name }] },
    };
  }
  if (!list?.items) return { value };
  // If the user has cleared `value`, it is sent empty, without falling back to the field's default.
  return { value, list: { ...list, items: dropBlankItems(list.items) } };
}

import { isDefined, isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import { listRecords, toCellText } from '../table/agentTable';

export type QuickFormValues = Record<string, unknown>;

/** A field of a form that a chat agent has sent. */
export interface QuickFormField {
  name: string;
  /** The type of the form's field: a key of `QUICK_FORM_TYPES`. */
  type: string;
  userLabel: string;
  isRequired: boolean;
  value?: unknown;
  /** The name of another field. This field is shown only if the other one has `conditionalValue`. */
  conditionalOn?: string;
  conditionalValue?: unknown;
  fieldConfig: QuickFormValues;
  /** The service's error about the field. */
  error: string;
}

/** Some agents put the form into a second `response` within the first one. */
export const getFormContent = (response: unknown): QuickFormValues => {
  if (!isPlainObject(response)) return {};
  return isPlainObject(response.response) ? response.response : response;
};

/** The form's fields, each after the field whose value decides whether it is visible. */
export function getQuickFormFields(response: unknown): QuickFormField[] {
  const fields = listRecords(getFormContent(response).fields)
    .filter(({ name }) => isDefined(name) && name !== '')
    .map(readField);
  const placed = new Map<string, QuickFormField>();
  const place = (field: QuickFormField) => {
    if (placed.has(field.name)) return;
    placed.set(field.name, field);
    for (const other of fields) if (other.conditionalOn === field.name) place(other);
  };
  for (const field of fields) if (!field.conditionalOn) place(field);
  for (const field of fields) place(field);
  return [...placed.values()];
}

const readField = (field: QuickFormValues): QuickFormField => ({
  name: String(field.name),
  type: String(field.type),
  userLabel: toCellText(field.userLabel),
  isRequired: field.isRequired === true && field.type !== 'static',
  value: field.value,
  conditionalOn: field.conditionalOn ? String(field.conditionalOn) : undefined,
  conditionalValue: field.conditionalValue,
  fieldConfig: isPlainObject(field.fieldConfig) ? field.fieldConfig : {},
  error: toCellText(field.error),
});

export function isQuickFormFieldVisible(
  { conditionalOn, conditionalValue }: Pick<QuickFormField, 'conditionalOn' | 'conditionalValue'>,
  values: QuickFormValues,
) {
  if (!conditionalOn) return true;
  const value = values[conditionalOn];
  if (conditionalValue === 'true') return value === true;
  if (conditionalValue === 'false') return value === false;
  return Array.isArray(conditionalValue)
    ? conditionalValue.includes(value)
    : value === conditionalValue;
}

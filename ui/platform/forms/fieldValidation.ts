import { localize } from '@tovu/i18n';
import { isEmptyValue } from '../components/formControls/control/checks';
import { buildFormErrors } from '../components/formControls/control/formErrorUtils';
import { ERROR_CODE } from '../components/LibraryConstants';
import { isPromise } from '../core/async/isPromise';
import { isPlainObject } from '../runtime/objects/objectUtils';
import type { FieldModel } from './FieldModel';
import type { FieldError, ValidationCall, ValidationRule } from './pageModel';
import { readFieldValue } from './readFieldValue';
import { TYPE_CHECKS } from './typeChecks';
import { UiType } from './UiType';
import '../core/text/texts';

/** Checks the field with the rules of its type, then with its own rules, and adds the errors to it. */
export function runFieldValidation({ value, allValues, fieldModel }: ValidationCall) {
  const rules = [...getTypeValidationRules(fieldModel), ...fieldModel.getOnValidate()];
  const errors = rules.flatMap((rule) => {
    const found = rule({ value, allValues, fieldModel });
    if (isPromise(found)) {
      throw new Error('Synchronous validation rules should not return a promise');
    }
    return (found || []) as FieldError | readonly FieldError[];
  });
  return fieldModel.addErrors(errors);
}

export function getTypeValidationRules(fieldModel: FieldModel): ValidationRule[] {
  const isRequired = fieldModel.getIsRequired() && !fieldModel.getIsCustomRequiredValidation();
  return [checkByType, ...(isRequired ? [createRequiredRule()] : [])];
}

/** Checks the value with the rules of the field's type, even if the field isn't rendered. */
const checkByType = requireFieldModel()(({ value, fieldModel }) => {
  const uiType = fieldModel.getUiType() ?? 'hidden';
  // Skips a type that the client doesn't know, since types come from the service.
  const check = Object.hasOwn(TYPE_CHECKS, uiType) ? TYPE_CHECKS[uiType] : undefined;
  const found = check?.(readFieldValue({ ...fieldModel.toPlainObject(), value }), {
    name: fieldModel.getName(),
    label: fieldModel.getTextLabel(),
    props: fieldModel.getUiTypeProps() ?? {},
    isRequired: Boolean(fieldModel.getIsRequired()),
  });
  return buildFormErrors(found, fieldModel.getName(), fieldModel.getTextLabel());
});

/** The rule for required fields. Blank texts count as missing; 0, false and an empty list don't. */
export const createRequiredRule = (config: object = {}): ValidationRule =>
  Object.assign(
    requireFieldModel()(
      withRuleConfig(config)(({ value, fieldModel }) => {
        if (!isMissing(value, fieldModel.getUiType())) return null;
        const name = fieldModel.getName();
        return {
          errorCode: ERROR_CODE.REQUIRED,
          fieldName: name,
          fieldLabel: fieldModel.getTextLabel(),
          key: name,
          template: localize('core.validationErrors.required'),
          parameters: [{ value: fieldModel.getLabel(), isFieldLabel: true }],
        };
      }),
    ),
    { id: 'required' },
  );

/** Cleared lookups and times are records without values, so they count as missing. */
function isMissing(value: unknown, uiType?: UiType) {
  if (typeof value === 'string') return value.trim() === '';
  if (isEmptyValue(value)) return true;
  if (!isPlainObject(value)) return false;
  if (uiType === UiType.DATE_TIME_INPUT)
    return isEmptyValue(value.date) && isEmptyValue(value.time);
  return Object.hasOwn(value, 'id') && isEmptyValue(value.id);
}

type Check<Call> = (call: Call) => ReturnType<ValidationRule>;

/** Wraps a rule so that it throws an error if it is called without a field. */
export function requireFieldModel() {
  return (check: Check<ValidationCall>): ValidationRule =>
    (call) => {
      if (!call.fieldModel) throw new Error('fieldModel is not defined');
      return check(call);
    };
}

/** Passes the configuration of a rule to its check. */
export const withRuleConfig =
  <Config>(ruleConfig: Config) =>
  (check: Check<ValidationCall & { ruleConfig: Config }>): Check<ValidationCall> =>
  (call) =>
    check({ ...call, ruleConfig });

import { createRequiredRule, requireFieldModel, withRuleConfig } from '../../forms/fieldValidation';
import type { FieldError, ValidationCall, ValidationRule } from '../../forms/pageModel';

interface LengthConfig {
  min?: number;
  max?: number;
}

interface CustomError extends FieldError {
  /** Despite the name, `false` only makes `parameters` fill the placeholders in the error's text. */
  isDisplayOnTopLevel?: boolean;
}
type CustomCheck = (call: ValidationCall) => readonly CustomError[] | null | undefined | false;

/** The validation rules that can be added to a form's fields. */
export const VALIDATION_RULES = {
  SIMPLE_VALUE_VALIDATE_REQUIRED: createRequiredRule,

  /** Limits the length of a text. Spaces at both ends don't count. */
  STRING_VALIDATE_LENGTH: (config: LengthConfig): ValidationRule =>
    Object.assign(requireFieldModel()(withRuleConfig(config)(checkLength)), {
      id: 'stringLength',
    }),

  /** A check written for a single form. Errors without a name and a label get those of the field. */
  CUSTOM: (check: CustomCheck): ValidationRule =>
    requireFieldModel()(
      withRuleConfig(check)(({ ruleConfig, ...call }) =>
        (ruleConfig(call) || []).map((error) => completeError(error, call)),
      ),
    ),
};

function checkLength({
  value,
  fieldModel,
  ruleConfig: { min = 0, max },
}: ValidationCall & { ruleConfig: LengthConfig }) {
  if (!value) return [];
  const { length } = String(value).trim();
  const build = (errorCode: string, limit: string) => [
    {
      errorCode,
      key: fieldModel.getName(),
      template: `{fieldLabel} length cannot be ${limit}.`,
      parameters: [{ name: 'fieldLabel', value: fieldModel.getLabel(), isFieldLabel: true }],
    },
  ];
  if (max !== undefined && length > max) return build('moreThanMax', `more than ${max}`);
  return length < min ? build('lessThanMin', `less than ${min}`) : [];
}

function completeError(error: CustomError, { fieldModel }: ValidationCall): FieldError {
  const { errorCode, fieldName, fieldLabel, key, message, template } = error;
  const { isDisplayOnTopLevel = true, parameters = [] } = error;
  const isBare = ![errorCode, fieldName, fieldLabel, key, message, template].some(Boolean);
  if (isBare && !isDisplayOnTopLevel) return error;
  const label = { value: fieldModel.getLabel(), isFieldLabel: true };
  return {
    errorCode,
    fieldName: fieldName || fieldModel.getName(),
    fieldLabel: fieldLabel || fieldModel.getTextLabel(),
    key: key || fieldModel.getName(),
    template: (message as string) || template,
    parameters: isDisplayOnTopLevel ? [] : [label, ...parameters],
  };
}

/** The severities of messages, as the service names them. */
export const SERVER_MESSAGE_SEVERITY = {
  ERROR: 'ERROR',
  WARNING: 'WARN',
  SUCCESS: 'INFO',
} as const;

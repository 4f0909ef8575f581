import type { FieldModel } from '../../../../../../forms/FieldModel';
import { FluentFormBuilder as build } from '../../../../../../forms/FluentFormBuilder';
import { FormModel } from '../../../../../../forms/FormModel';
import { createRequiredRule } from '../../../../../../forms/fieldValidation';
import type { FormNode, ValidationRule } from '../../../../../../forms/pageModel';
import { deepEqual, isDefined } from '../../../../../../runtime/objects/objectUtils';
import { toCellText } from '../table/agentTable';
import {
  getFormContent,
  getQuickFormFields,
  isQuickFormFieldVisible,
  type QuickFormField,
  type QuickFormValues,
} from './quickFormFields';
import { QUICK_FORM_TYPES } from './quickFormTypes';

interface QuickFormOptions {
  response: unknown;
  /** The values that the user has sent with the form. */
  inputData?: QuickFormValues;
  isReadOnly: boolean;
}

/** Builds a form as an AI agent has described it. */
export function buildQuickForm({ response, inputData = {}, isReadOnly }: QuickFormOptions) {
  const fields = getQuickFormFields(response);
  const models = fields.flatMap((field) => {
    const type = QUICK_FORM_TYPES.get(field.type);
    const isText = isReadOnly && type?.toText;
    const model = (isText ? QUICK_FORM_TYPES.get('static') : type)?.createField(field.fieldConfig);
    return model ? describe(model, field, isReadOnly).setValue(inputData[field.name]) : [];
  });
  const widget = build
    .newWidget()
    .setName('quickform')
    .setLabel(toCellText(getFormContent(response).form_name))
    .setFields(models);
  const form = build.newForm().setWidgets([widget]);
  adjust(form, fields, isReadOnly);
  return (isReadOnly ? form.setIsEditable(false) : form).toPlainObject();
}

function describe(model: FieldModel, field: QuickFormField, isReadOnly: boolean) {
  const { name, userLabel, type, error } = field;
  model
    .setName(name)
    // A field without a visible label needs a name, too, for screen readers and errors.
    .setLabel(userLabel || name)
    .setIsWide(false)
    .setIsFormWhenWide(false)
    .updateUiTypeProps({ isLabelWrap: true, ...(!userLabel && { displayLabel: false }) })
    // All fields are hidden at first. Each is shown once its condition is met.
    .setIsVisible(false);
  if (type === 'checkbox') {
    model.setIsCustomRequiredValidation(true).addValidation(mustBeTicked);
  }
  // Shows no errors once the form is answered, since the user can't correct them any more.
  if (error && !isReadOnly) {
    const own = { fieldName: name, fieldLabel: userLabel || name, key: name };
    model.setErrors([{ ...own, errorCode: 'server_error', template: error }]).setIsErrorVisible();
  }
  return model;
}

/** A required checkbox has to be checked. Without this rule, an unchecked one would count as an answer. */
const mustBeTicked: ValidationRule = Object.assign(
  (call: Parameters<ValidationRule>[0]) =>
    call.fieldModel.getIsRequired() && call.value !== true
      ? createRequiredRule()({ ...call, value: undefined })
      : null,
  { id: 'checkbox_required' },
);

/** Updates all fields of an agent's form after the user has changed one of them. */
export function adjustQuickForm(model: FormNode, response: unknown) {
  const form = new FormModel(model);
  adjust(form, getQuickFormFields(response), false);
  return form.toPlainObject();
}

/**
 * Shows or hides fields by their conditions, which depend on other fields. Those come first, so that a field
 * that is hidden, and thereby cleared, also hides the fields that depend on it. Unchanged fields aren't
 * rendered again.
 */
function adjust(form: FormModel, fields: readonly QuickFormField[], isReadOnly: boolean) {
  const values = form.toValues();
  for (const field of fields) {
    const model = form.getField(field.name);
    const isVisible = isQuickFormFieldVisible(field, values);
    const wasVisible = Boolean(model?.getIsVisible());
    const value = isVisible ? read(field, values[field.name], wasVisible, isReadOnly) : undefined;
    values[field.name] = value;
    if (!model) continue;

    const before = model.toPlainObject();
    const { toText } = QUICK_FORM_TYPES.get(field.type) ?? {};
    const shown = isReadOnly && toText ? toText(value, field.fieldConfig) : value;
    if (!deepEqual(shown, model.getValue())) model.setValue(shown);
    if (isVisible !== wasVisible) {
      model.setIsVisible(isVisible).setIsRequired(isVisible && field.isRequired && !isReadOnly);
      if (!isVisible) model.clearErrors(true).setIsErrorVisible(false);
    }
    if (model.toPlainObject() !== before) form.setField(model);
  }
}

/** Returns a field's value. When a field becomes visible, it starts with the AI agent's suggestion. */
function read(field: QuickFormField, value: unknown, wasVisible: boolean, isReadOnly: boolean) {
  const type = QUICK_FORM_TYPES.get(field.type);
  const newest = wasVisible ? value : (value ?? field.value);
  const isToRead = type?.read && isDefined(newest) && (type.isReadAgain || !wasVisible);
  const kept = isToRead ? type.read?.(newest, field.fieldConfig) : newest;
  return kept ?? (isReadOnly ? kept : (type?.defaultValue ?? kept));
}

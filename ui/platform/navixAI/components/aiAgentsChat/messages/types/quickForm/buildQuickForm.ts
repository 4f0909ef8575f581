import type { FieldModel } from '../../../../../../forms/FieldModel';
import { FluentFormBuilder as build } from '../../../../../../forms/FluentFormBuilder';
import { createRequiredRule } from '../../../../../../forms/fieldValidation';
import { FormModel } from '../../../../../../forms/models';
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
  /** What was sent. */
  inputData?: QuickFormValues;
  isReadOnly: boolean;
}

/** Makes a form of what an agent asks for. */
export function buildQuickForm({ response, inputData = {}, isReadOnly }: QuickFormOptions) {
  const fields = getQuickFormFields(response);
  const models = fields.flatMap((field) => {
    const model = QUICK_FORM_TYPES.get(field.type)?.createField(field.fieldConfig);
    if (!model) return [];
    const sent = inputData[field.name];
    return describe(model, field).setValue(isDefined(sent) ? readValue(field, sent) : undefined);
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

function describe(model: FieldModel, { name, userLabel, type, error }: QuickFormField) {
  model
    .setName(name)
    .setLabel(userLabel)
    .setIsWide(false)
    .setIsFormWhenWide(false)
    .updateUiTypeProps({ isLabelWrap: true })
    // None is shown before its condition holds.
    .setIsVisible(false);
  if (type === 'checkbox') {
    model.setIsCustomRequiredValidation(true).addValidation(mustBeTicked);
  }
  if (error) {
    const own = { fieldName: name, fieldLabel: userLabel || name, key: name };
    model.setErrors([{ ...own, errorCode: 'server_error', template: error }]).setIsErrorVisible();
  }
  return model;
}

/** To leave a required box empty isn't to fill it in. */
const mustBeTicked: ValidationRule = Object.assign(
  (call: Parameters<ValidationRule>[0]) =>
    call.fieldModel.getIsRequired() && call.value !== true
      ? createRequiredRule()({ ...call, value: undefined })
      : null,
  { id: 'checkbox_required' },
);

const readValue = ({ type, fieldConfig }: QuickFormField, value: unknown) => {
  const { read } = QUICK_FORM_TYPES.get(type) ?? {};
  return read && isDefined(value) ? read(value, fieldConfig) : value;
};

/** Brings all fields up to date after a change to one of them. */
export function adjustQuickForm(model: FormNode, response: unknown) {
  const form = new FormModel(model);
  adjust(form, getQuickFormFields(response), false);
  return form.toPlainObject();
}

/**
 * Shows what is asked for by now. Fields come after those on which they hang, so that what is cleared
 * here counts for the next. What stays as it is isn't touched, and needn't be drawn again.
 */
function adjust(form: FormModel, fields: readonly QuickFormField[], isReadOnly: boolean) {
  const values = form.toValues();
  for (const field of fields) {
    const model = form.getField(field.name);
    if (!model) continue;
    const isVisible = isQuickFormFieldVisible(field, values);
    const wasVisible = model.getIsVisible();
    const type = QUICK_FORM_TYPES.get(field.type);
    const given = values[field.name];
    let value: unknown;
    if (isVisible && wasVisible) value = type?.isReadAgain ? readValue(field, given) : given;
    else if (isVisible) value = readValue(field, given ?? field.value);
    if (isVisible && !isReadOnly) value ??= type?.defaultValue;
    values[field.name] = value;
    const before = model.toPlainObject();
    if (!deepEqual(value, model.getValue())) model.setValue(value);
    if (isVisible !== wasVisible) {
      model.setIsVisible(isVisible).setIsRequired(isVisible && field.isRequired);
      if (!isVisible) model.clearErrors(true).setIsErrorVisible(false);
    }
    if (model.toPlainObject() !== before) form.setField(model);
  }
}

/*
 * Finds out whether a form can be shown completely, both when a reply arrives and, through
 * `lacksRequiredField`, each time the form is validated. The answer depends on the current values,
 * since a field whose condition isn't met isn't missed.
 */
import { FormModel } from '../../../../../../forms/FormModel';
import { isDefined } from '../../../../../../runtime/objects/objectUtils';
import type { FindGap } from '../../messageTypes';
import { readResponse } from '../../replyContent';
import { listRecords } from '../table/agentTable';
import { buildQuickForm } from './buildQuickForm';
import {
  getFormContent,
  getQuickFormFields,
  isQuickFormFieldVisible,
  type QuickFormValues,
} from './quickFormFields';
import { QUICK_FORM_TYPES } from './quickFormTypes';

/** Returns how much of an AI agent's form can't be shown. Only required fields count as missing. */
export const findFormGap: FindGap = (text) => {
  const response = readResponse(text);
  const { fields, form_name, message = response.message } = getFormContent(response);
  // A form without fields still has something to show if it has a name or a message.
  if (!isDefined(fields) && !form_name && !message) return 'all';
  // Building the form applies defaults and conditions, so the check sees the values with which the
  // user starts.
  const form = new FormModel(buildQuickForm({ response, isReadOnly: false }));
  return lacksRequiredField(response, form.toValues()) ? 'part' : undefined;
};

/** Whether the form currently requires a field that it can't show. */
export function lacksRequiredField(response: unknown, values: QuickFormValues) {
  const { fields } = getFormContent(response);
  if (isDefined(fields) && !Array.isArray(fields)) return true;
  return (
    listRecords(fields).some(({ name, isRequired }) => isRequired === true && !isDefined(name)) ||
    getQuickFormFields(response).some(
      (field) =>
        field.isRequired &&
        !QUICK_FORM_TYPES.has(field.type) &&
        isQuickFormFieldVisible(field, values),
    )
  );
}

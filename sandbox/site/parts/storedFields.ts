import type { useFluentForm } from '../../../ui/platform/fluentForms/saving/useFluentForm';
import { FormModel } from '../../../ui/platform/forms/FormModel';
import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { deepEqual } from '../../../ui/platform/runtime/objects/objectUtils';
import { mergeChanges } from '../../mergeChanges';

type Form = Pick<
  ReturnType<typeof useFluentForm>,
  'getFieldValue' | 'resetFieldValue' | 'setFieldValue'
>;

/** A form as it was before the user changed its fields. */
export const getUnchanged = (tree: FormNode) => new FormModel(tree).revertValueToTheInitialState();

/** Applies stored values to a form. Fields that the user has changed since `before` keep the changes. */
export function takeStored(form: Form, stored: FormNode, before: FormValues) {
  for (const [name, value] of Object.entries(new FormModel(stored).toValues())) {
    const known = before[name];
    const sent = form.getFieldValue(name);
    form.resetFieldValue(name, value);
    if (deepEqual(sent, known)) continue;
    const entry = mergeChanges({ known, sent, stored: value }, (both) => both.sent);
    // Doesn't validate, unlike `changeFieldValue`, since this would remove messages about these fields.
    form.setFieldValue(name, entry);
  }
}

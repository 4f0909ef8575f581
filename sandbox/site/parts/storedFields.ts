import type { useFluentForm } from '../../../ui/platform/fluentForms/saving/useFluentForm';
import { FormModel } from '../../../ui/platform/forms/FormModel';
import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { deepEqual } from '../../../ui/platform/runtime/objects/objectUtils';
import { mergeChanges } from '../../mergeChanges';

type Form = Pick<
  ReturnType<typeof useFluentForm>,
  'getFieldValue' | 'resetFieldValue' | 'setFieldValue'
>;

/** A described form as it was before somebody changed its fields. */
export const getUnchanged = (tree: FormNode) => new FormModel(tree).revertValueToTheInitialState();

/** Brings what is stored into a form. Fields that have changed since `before` keep their entries. */
export function takeStored(form: Form, stored: FormNode, before: FormValues) {
  for (const [name, value] of Object.entries(new FormModel(stored).toValues())) {
    const known = before[name];
    const sent = form.getFieldValue(name);
    form.resetFieldValue(name, value);
    if (deepEqual(sent, known)) continue;
    const entry = mergeChanges({ known, sent, stored: value }, (both) => both.sent);
    // A change by a person would clear the messages, and these may tell of the fields.
    form.setFieldValue(name, entry);
  }
}

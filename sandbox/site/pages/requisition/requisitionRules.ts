import { localize } from '@tovu/i18n';
import { VALIDATION_RULES } from '../../../../ui/platform/fluentForms/form/VALIDATION_RULES';
import { FormRequestHelper } from '../../../../ui/platform/fluentForms/saving/FormRequestHelper';
import { FormModel } from '../../../../ui/platform/forms/FormModel';
import type { FormNode, FormValues } from '../../../../ui/platform/forms/pageModel';
import './texts';

/** The fields that only some answers need. */
const IS_ASKED: Record<string, (answers: FormValues) => boolean> = {
  several_reason: ({ openings }) => Number(openings) > 1,
  replaced: ({ reason }) => reason === 'REPLACEMENT',
  end: ({ term }) => term === 'FIXED',
  city: ({ state }) => Boolean(state),
  county: ({ state }) => Boolean(state),
};
const PLACES = ['city', 'county'];

/** Adds to the service's form what the page knows about its fields. */
export function addRules(tree: FormNode) {
  const form = new FormModel(tree)
    .updateField('openings', (field) =>
      field.addValidation(
        VALIDATION_RULES.CUSTOM(
          ({ value }) =>
            typeof value === 'number' &&
            (value < 1 || !Number.isInteger(value)) && [
              { message: localize('site.requisition.wrongOpenings') },
            ],
        ),
      ),
    )
    .updateField('end', (field) =>
      field.addValidation(
        VALIDATION_RULES.CUSTOM(
          ({ value, allValues: { start } }) =>
            // Days as YYYY-MM-DD follow each other as texts do.
            Boolean(value && start && String(value) <= String(start)) && [
              { message: localize('site.requisition.endsTooEarly') },
            ],
        ),
      ),
    );
  return followAnswers(form.toPlainObject());
}

/** Asks for what the answers call for, and offers the places of the chosen state. */
export function followAnswers(tree: FormNode, changed: readonly string[] | null = []) {
  const form = new FormModel(tree);
  if (changed?.includes('state')) {
    const state = form.getField('state')?.getValue();
    for (const name of PLACES) {
      form.updateField(name, (field) =>
        field.setValue(null).setUiTypeProps({ ...field.getUiTypeProps(), state, listOptions: [] }),
      );
    }
  }
  const answers = form.toValues();
  for (const [fieldName, isAsked] of Object.entries(IS_ASKED)) {
    const isPresent = isAsked(answers);
    if (form.getField(fieldName)?.getIsVisible() === isPresent) continue;
    FormRequestHelper.setFieldIsPresent({ form, fieldName, isPresent });
    form.updateField(fieldName, (field) => field.setIsExcludeFromPayload(!isPresent));
  }
  return form.toPlainObject();
}

import { localize } from '@tovu/i18n';
import { VALIDATION_RULES } from '../../../../ui/platform/fluentForms/form/VALIDATION_RULES';
import { FormRequestHelper } from '../../../../ui/platform/fluentForms/saving/FormRequestHelper';
import { FormModel } from '../../../../ui/platform/forms/FormModel';
import type { FormNode, FormValues } from '../../../../ui/platform/forms/pageModel';
import './texts';

/** Fields of the request for new employees that are only shown if other fields have certain values. */
const IS_ASKED: Record<string, (answers: FormValues) => boolean> = {
  several_reason: ({ openings }) => Number(openings) > 1,
  replaced: ({ reason }) => reason === 'REPLACEMENT',
  end: ({ term }) => term === 'FIXED',
  city: ({ state }) => Boolean(state),
  county: ({ state }) => Boolean(state),
};
const PLACES = ['city', 'county'];

/** Adds the page's own rules for valid values to the form that the service describes. */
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
            // Compares the days as texts, which works for the form YYYY-MM-DD.
            Boolean(value && start && String(value) <= String(start)) && [
              { message: localize('site.requisition.endsTooEarly') },
            ],
        ),
      ),
    );
  return followAnswers(form.toPlainObject());
}

/** Shows the fields that the values require, and offers the selected state's cities and counties. */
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

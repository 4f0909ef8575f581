import type { RawServerError } from '../../../ui/platform/core/http/serverMessages';
import { FormResponseMapper } from '../../../ui/platform/fluentForms/saving/FormResponseMapper';
import type { useFluentForm } from '../../../ui/platform/fluentForms/saving/useFluentForm';
import { FormModel } from '../../../ui/platform/forms/FormModel';
import type { FieldError, FormNode, ValidationRule } from '../../../ui/platform/forms/pageModel';

type Form = Pick<ReturnType<typeof useFluentForm>, 'getFieldValue' | 'validate' | 'addMessages'>;

/**
 * What the service has against fields of a described form. Each field says so itself until its value
 * changes, or the form is sent again.
 */
export class FieldRefusals {
  private refused = new Map<string | undefined, { value: unknown; errors: FieldError[] }>();

  private readonly check: ValidationRule = ({ value, fieldModel }) => {
    const refusal = this.refused.get(fieldModel.getName());
    return refusal && Object.is(refusal.value, value) ? refusal.errors : null;
  };

  /** Has the fields of a form ask for it. */
  watch(tree: FormNode) {
    const form = new FormModel(tree);
    for (const name of Object.keys(form.toValues())) {
      form.updateField(name, (field) => field.addValidation(this.check));
    }
    return form.toPlainObject();
  }

  clear() {
    this.refused.clear();
  }

  /** Takes what the service names by fields, such as "address.city", and leaves the rest above the form. */
  show(failure: unknown, form: Form) {
    const { errors = [] } = (failure ?? {}) as Partial<RawServerError>;
    const others = errors.filter(({ message, details }) => {
      const { field } = (details ?? {}) as { field?: string };
      const [name = '', part = name] = field?.split('.') ?? [];
      const value = form.getFieldValue(name);
      if (value === undefined) return true;
      const known = this.refused.get(name)?.errors ?? [];
      const error = { errorCode: message, message, fieldName: part, isServerError: true };
      this.refused.set(name, { value, errors: [...known, error] });
      return false;
    });
    if (!this.refused.size) return;
    form.validate();
    form.addMessages(FormResponseMapper.mapResponseToFormMessages({ errors: others }));
  }
}

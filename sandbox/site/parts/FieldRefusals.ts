import type { RawServerError } from '../../../ui/platform/core/http/serverMessages';
import { FormResponseMapper } from '../../../ui/platform/fluentForms/saving/FormResponseMapper';
import type { useFluentForm } from '../../../ui/platform/fluentForms/saving/useFluentForm';
import { FormModel } from '../../../ui/platform/forms/FormModel';
import type { FieldError, FormNode, ValidationRule } from '../../../ui/platform/forms/pageModel';

type Form = Pick<ReturnType<typeof useFluentForm>, 'getFieldValue' | 'validate' | 'addMessages'>;

/**
 * The service's errors about fields of a form that the service describes. A field shows its error until the
 * user changes the value, or sends the form again.
 */
export class FieldRefusals {
  private refused = new Map<string | undefined, { value: unknown; errors: FieldError[] }>();

  private readonly check: ValidationRule = ({ value, fieldModel }) => {
    const refusal = this.refused.get(fieldModel.getName());
    return refusal && Object.is(refusal.value, value) ? refusal.errors : null;
  };

  /** Adds a rule to each field of a form, which reports the service's error about the field. */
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

  /** Shows errors at the fields that the service names, such as "address.city", and others above the form. */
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

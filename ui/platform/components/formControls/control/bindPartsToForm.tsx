import { type ComponentType, createRef } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { Candidate } from './checks';
import { FormItemControl, type FormItemProps } from './FormItemControl';
import { type FieldErrors, type FieldErrorsMap, isCodeList } from './fieldErrors';
import { focusField } from './focusField';

/**
 * Creates a form field whose value is a record with an input for each part, such as an address. The field's
 * own errors and those from its props are shown beside the inputs.
 */
export function bindPartsToForm<Value, InputProps extends object>(
  name: string,
  Input: ComponentType<InputProps>,
  check: (candidate: Candidate<InputProps>) => FieldErrors,
) {
  type Props = Omit<InputProps, keyof FormItemProps<Value>> & FormItemProps<Value>;
  // Accepts any props, since the types can't tell the input's own props from those of the field.
  const AnyInput = Input as ComponentType<object>;

  return class BoundParts extends FormItemControl<Value, Props> {
    static override displayName = name;
    private readonly root = createRef<HTMLDivElement>();

    static override validate(candidate: Candidate<object>) {
      return check(candidate as Candidate<InputProps>);
    }

    override validate(value: Value | null | undefined, props: object) {
      return check({ value, props: props as InputProps });
    }

    /** Compares the contents, since inputs create a new record even if the user restores the old values. */
    protected override isChange(value: unknown, ofOwner: unknown) {
      return !deepEqual(value, ofOwner);
    }

    protected override hasFocus() {
      return Boolean(this.root.current?.contains(document.activeElement));
    }

    override focus() {
      const { current } = this.root;
      const wrong = current?.querySelector('[aria-invalid=true]');
      focusField(wrong ?? current?.querySelector('input, select'));
    }

    override render() {
      const { required, isRequired, disabled, isDisabled } = this.props;
      return (
        <div ref={this.root}>
          <AnyInput
            {...this.props}
            value={this.state.value}
            isRequired={required || isRequired}
            isDisabled={disabled || isDisabled}
            errors={{ ...toMap(this.getErrors()), ...toMap(this.props.errors) }}
            onChange={this.onChange}
            onInternalErrorsChange={this.handleTextErrors}
          />
        </div>
      );
    }
  };
}

const toMap = (errors: FieldErrors): FieldErrorsMap =>
  errors && !isCodeList(errors) ? errors : {};

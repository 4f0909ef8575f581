import { PureComponent, type ReactNode, type Ref } from 'react';
import { ERROR_CODE } from '../../LibraryConstants';
import { type Candidate, checkRequired, type RequiredProps } from './checks';
import {
  FormControlContext,
  type FormControlContextValue,
  type FormItem,
} from './FormControlContext';
import { areErrorsEqual, type FieldErrors, hasFieldErrors, isCodeList } from './fieldErrors';
import { focusField } from './focusField';
import { haveValidationPropsChanged, listErrorTexts } from './formErrorUtils';
import { callOnChange, callOnInternalErrorsChange } from './inputUtils';

/** More than anyone types before the first one comes back. */
const AWAITED_COUNT = 50;

/** Records of the service have null for what is empty. */
type Held<Value> = Value | null | undefined;

/** What every field bound to a form takes, beside the props of its input. */
export interface FormItemProps<Value> extends RequiredProps {
  value?: Value | null;
  /** What the owner has to say against the value, as after a refused save: it goes before the field's own. */
  errors?: FieldErrors;
  name?: string;
  label?: ReactNode;
  /** Replaces the field's own rule, which it gets as its third argument. */
  validate?(
    value: Held<Value>,
    props: object,
    defaultValidate: (value: Held<Value>, props: object) => FieldErrors,
  ): FieldErrors;
  inputRef?: Ref<HTMLElement>;
  onChange?(value: Value, name?: string): void;
}

export interface FormItemState<Value> {
  value: Held<Value>;
  /** Stays on when the old value comes back, until the form is marked as clean. */
  dirty: boolean;
  valid: boolean;
  errors: FieldErrors;
  /** What an inner input reports of text that is no value yet. */
  internalErrors?: FieldErrors;
}

/**
 * The base of every field that is bound to a form: it holds the value, validates it, and reports
 * each change to its owner and to the form. Subclasses draw their input in `render`, and bring
 * their rules as methods: the constructor calls them before fields of a subclass exist.
 */
export class FormItemControl<Value, Props extends FormItemProps<Value>>
  extends PureComponent<Props, FormItemState<Value>>
  implements FormItem
{
  static displayName = 'FormItemControl';
  static override contextType = FormControlContext;
  static readonly ERROR_CODE = ERROR_CODE;

  protected input: HTMLElement | null = null;
  /** Callers that wait for the state to be applied, which never comes once the field has gone. */
  private readonly waiting = new Set<() => void>();
  private isUnmounted = false;
  /** The newest values that were reported and haven't come back: an owner may store them late. */
  private awaited: Value[] = [];
  /** What is wrong with text that is no value yet, such as half a date. */
  private textErrors: FieldErrors;

  static validate(candidate: Candidate<RequiredProps>): FieldErrors {
    return checkRequired(candidate);
  }

  constructor(props: Props) {
    super(props);
    this.validate = this.validate.bind(this);
    this.onChange = this.onChange.bind(this);
    this.setInput = this.setInput.bind(this);
    this.handleInternalErrorsChange = this.handleInternalErrorsChange.bind(this);
    this.state = this.getItemState(this.getOwnerValue(props), props);
  }

  override componentDidMount() {
    this.isUnmounted = false;
    this.form.onMount(this);
  }

  override componentDidUpdate(previousProps: Props) {
    const { props } = this;
    const value = this.getOwnerValue(props);
    const isNewValue = !Object.is(this.getOwnerValue(previousProps), value);
    if (!isNewValue && !haveValidationPropsChanged(previousProps, props)) return;
    // Other rules for the field change nothing that was entered.
    const isTaken = isNewValue && !this.isOutdated(value);

    const { valid, errors } = this.state;
    this.setState(
      (state) => {
        const newest = isTaken ? value : state.value;
        const next = { ...this.getItemState(newest, props), dirty: state.dirty };
        // The same list again spares the field a second drawing.
        return areErrorsEqual(state.errors, next.errors) ? { ...next, errors: state.errors } : next;
      },
      () => {
        const { state } = this;
        if (state.valid !== valid || !areErrorsEqual(state.errors, errors)) this.notifyForm();
      },
    );
  }

  override componentWillUnmount() {
    this.isUnmounted = true;
    this.form.onUnmount(this);
    for (const resolve of this.waiting) resolve();
  }

  private get form() {
    return this.context as FormControlContextValue;
  }

  /** The value that the owner holds, for fields that don't call it `value`. */
  protected getOwnerValue(props: Props): Held<Value> {
    return props.value;
  }

  /** Whether the owner gives back what the field held some keys ago, while more is typed. */
  private isOutdated(value: Held<Value>) {
    const place = this.awaited.findIndex((reported) => Object.is(reported, value));
    this.awaited = place < 0 ? [] : this.awaited.slice(place + 1);
    return this.awaited.length > 0 && this.hasFocus();
  }

  protected hasFocus() {
    return this.input === document.activeElement;
  }

  protected isChange(value: Held<Value>, ofOwner: Held<Value>) {
    return value !== ofOwner;
  }

  /** The field's own rule. */
  validate(value: Held<Value>, props: object): FieldErrors {
    return FormItemControl.validate({ value, props });
  }

  getValueState(value: Held<Value>, props: Props): FieldErrors {
    const errors = props.validate
      ? props.validate(value, props, this.validate)
      : this.validate(value, props);
    const isDisabled = (props.disabled || props.isDisabled) && !props.shouldValidateDisabled;
    if (isDisabled || !this.textErrors) return errors;
    return isCodeList(this.textErrors) ? this.textErrors : { ...errors, ...this.textErrors };
  }

  getItemState(value: Held<Value>, props: Props): FormItemState<Value> {
    // There is no state yet when the constructor asks.
    const wasDirty = Boolean(this.state?.dirty);
    const errors = this.getValueState(value, props);
    return {
      value,
      dirty: wasDirty || this.isChange(value, this.getOwnerValue(props)),
      valid: !errors,
      errors,
    };
  }

  /** For the input's `onChange`. */
  onChange(value: Value) {
    this.takeValue(value, true);
  }

  /** Takes a value from the input. One that nobody has entered leaves nothing to save. */
  protected takeValue(value: Value, isEntered: boolean) {
    // The owner may render at once, and its new value is no longer a change.
    const { props } = this;
    this.awaited = [...this.awaited, value].slice(-AWAITED_COUNT);
    callOnChange(value, props);
    const next = this.getItemState(value, props);
    // An earlier change of the same moment may not have been applied yet.
    this.setState(
      ({ dirty }) => ({ ...next, dirty: dirty || (isEntered && next.dirty) }),
      this.notifyForm,
    );
  }

  /** For the input's `inputRef`. */
  setInput(element: HTMLElement | null) {
    this.input = element;
    const { inputRef } = this.props;
    if (typeof inputRef === 'function') inputRef(element);
    else if (inputRef) inputRef.current = element;
  }

  /** For the `onInternalErrorsChange` of an input whose text may be no value: the form is invalid then. */
  protected handleTextErrors = (errors: FieldErrors) => {
    this.textErrors = errors;
    callOnInternalErrorsChange(errors, this.props);
    // What is typed could be lost.
    if (errors) this.setState({ dirty: true });
    this.validateValue();
  };

  /** For the `onInternalErrorsChange` of an input that has several parts. */
  handleInternalErrorsChange(internalErrors: FieldErrors) {
    this.setState({ internalErrors }, this.notifyForm);
  }

  /** The errors, once the form shows them. */
  getErrors(): FieldErrors {
    return this.form.displayErrors ? this.state.errors : null;
  }

  /** The field's own errors in words. */
  protected describeErrors(errors: FieldErrors): readonly string[] {
    return listErrorTexts(errors, this.props.label);
  }

  /** What the control gives its input, over the props of its owner. */
  protected getInputProps() {
    const errors = this.getErrors();
    const ofOwner = this.props.errors;
    const texts = isCodeList(ofOwner) && ofOwner.length ? ofOwner : this.describeErrors(errors);
    return {
      value: this.state.value,
      // Marks the input as wrong and says why below it.
      error: hasFieldErrors(errors) || hasFieldErrors(ofOwner),
      errors: texts,
      isErrorIconShown: texts.length > 0,
      inputRef: this.setInput,
      onChange: this.onChange,
    };
  }

  async validateValue() {
    await this.applyState((state, props) => ({
      ...this.getItemState(state.value, props),
      dirty: state.dirty,
    }));
    if (!this.isUnmounted) this.notifyForm();
  }

  /** The form asks for this, and isn't told. */
  markAsClean() {
    this.awaited = [];
    return this.applyState(({ dirty }) => (dirty ? { dirty: false } : null));
  }

  focus() {
    focusField(this.input);
  }

  override render(): ReactNode {
    throw new Error('Override FormItemControl render method');
  }

  private notifyForm = () => this.form.onChange(this);

  private applyState(
    update: (state: FormItemState<Value>, props: Props) => Partial<FormItemState<Value>> | null,
  ) {
    return new Promise<void>((resolve) => {
      if (this.isUnmounted) return resolve();
      this.waiting.add(resolve);
      this.setState(update as (state: FormItemState<Value>) => FormItemState<Value> | null, () => {
        this.waiting.delete(resolve);
        resolve();
      });
    });
  }
}

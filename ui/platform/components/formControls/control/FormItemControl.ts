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

/** More values than a user can enter before the parent component passes the first one back. */
const AWAITED_COUNT = 50;

/** Records from the service have null for empty values. */
type Held<Value> = Value | null | undefined;

/** Props that all fields of a form take, in addition to those of their input. */
export interface FormItemProps<Value> extends RequiredProps {
  value?: Value | null;
  /** The parent component's errors, as after a refused save. They replace the field's own errors. */
  errors?: FieldErrors;
  name?: string;
  label?: ReactNode;
  /** Replaces the field's own validation, which is passed as the third argument. */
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
  /** Stays true if the user restores the old value, until the form is marked as clean. */
  dirty: boolean;
  valid: boolean;
  errors: FieldErrors;
  /** Errors that an inner input reports. The form lists them, but they don't make it invalid. */
  internalErrors?: FieldErrors;
}

/**
 * The base class of all fields in forms. It stores the value, validates it, and reports each change to the
 * owner and to the form. Subclasses render their input in `render`. They define their rules as methods, since
 * the constructor calls them before the fields of a subclass exist.
 */
export class FormItemControl<Value, Props extends FormItemProps<Value>>
  extends PureComponent<Props, FormItemState<Value>>
  implements FormItem
{
  static displayName = 'FormItemControl';
  static override contextType = FormControlContext;
  static readonly ERROR_CODE = ERROR_CODE;

  protected input: HTMLElement | null = null;
  /** Callbacks that wait for a state update. On unmount, they are called as well. */
  private readonly waiting = new Set<() => void>();
  private isUnmounted = false;
  /** Reported values that the parent component hasn't passed back yet. It may store them late. */
  private awaited: Value[] = [];
  /** Errors about text that isn't a value yet, such as half a date. */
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
    // Whether the new props replace the entered value, which stays if only the rules have changed.
    const isTaken = isNewValue && !this.isOutdated(value);

    const { valid, errors } = this.state;
    this.setState(
      (state) => {
        const newest = isTaken ? value : state.value;
        const next = { ...this.getItemState(newest, props), dirty: state.dirty };
        // Keeps an equal list of errors, so that the field isn't rendered a second time.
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

  /** The value from the props. Fields whose prop isn't called `value` override this method. */
  protected getOwnerValue(props: Props): Held<Value> {
    return props.value;
  }

  /** Whether the parent component passes back an earlier value while the user goes on typing. */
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

  /** The field's own validation rule. */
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
    // The constructor calls this method before there is a state.
    const wasDirty = Boolean(this.state?.dirty);
    const errors = this.getValueState(value, props);
    return {
      value,
      dirty: wasDirty || this.isChange(value, this.getOwnerValue(props)),
      valid: !errors,
      errors,
    };
  }

  /** Passed to the input as `onChange`. */
  onChange(value: Value) {
    this.takeValue(value, true);
  }

  /** Takes a value from the input. A value that the user hasn't entered doesn't make the field dirty. */
  protected takeValue(value: Value, isEntered: boolean) {
    // Stores the props before `onChange`, which may replace them by props with the new value.
    const { props } = this;
    this.awaited = [...this.awaited, value].slice(-AWAITED_COUNT);
    callOnChange(value, props);
    const next = this.getItemState(value, props);
    // Takes the previous `dirty` from React, since `this.state` may lack a change of the same moment.
    this.setState(
      ({ dirty }) => ({ ...next, dirty: dirty || (isEntered && next.dirty) }),
      this.notifyForm,
    );
  }

  /** Passed to the input as `inputRef`. */
  setInput(element: HTMLElement | null) {
    this.input = element;
    const { inputRef } = this.props;
    if (typeof inputRef === 'function') inputRef(element);
    else if (inputRef) inputRef.current = element;
  }

  /** The `onInternalErrorsChange` of inputs whose text may be no value, which makes the form invalid. */
  protected handleTextErrors = (errors: FieldErrors) => {
    this.textErrors = errors;
    callOnInternalErrorsChange(errors, this.props);
    // Text that isn't a value yet counts as an unsaved change, too.
    if (errors) this.setState({ dirty: true });
    this.validateValue();
  };

  /** An `onInternalErrorsChange` for errors that the form lists, but that don't make it invalid. */
  handleInternalErrorsChange(internalErrors: FieldErrors) {
    this.setState({ internalErrors }, this.notifyForm);
  }

  /** The field's errors, or null as long as the form doesn't show errors. */
  getErrors(): FieldErrors {
    return this.form.displayErrors ? this.state.errors : null;
  }

  /** The field's own errors as texts. */
  protected describeErrors(errors: FieldErrors): readonly string[] {
    return listErrorTexts(errors, this.props.label);
  }

  /** The props for the input, which override those that the parent component has passed. */
  protected getInputProps() {
    const errors = this.getErrors();
    const ofOwner = this.props.errors;
    const texts = isCodeList(ofOwner) && ofOwner.length ? ofOwner : this.describeErrors(errors);
    return {
      value: this.state.value,
      // Marks the input as invalid, and shows the reasons below it.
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

  /** Marks the field as unchanged. Called by the form, which thus doesn't need to be notified. */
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

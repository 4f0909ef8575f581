/*
 * Wraps the plain node of one form field and offers chainable methods that read and change its
 * value, display settings, errors and callbacks. Simple getters and setters are generated at the
 * end by `defineAccessors`, while those written by hand add a check, a default or a merge. Errors
 * from validation and from the service share the list in `_display.errors`; internal errors are
 * kept apart and go with text that isn't a valid value yet. `revalidate` recognises unchanged
 * fields by the identity of their node, so a node must be replaced on a change and never mutated.
 */
import { getLabelText } from '../components/formControls/control/getLabelText';
import { ERROR_CODE } from '../components/LibraryConstants';
import { deepEqual, isEmptyValue, isPlainObject } from '../runtime/objects/objectUtils';
import { type AddressRecord, withCountry } from '../services/address/withCountry';
import { runFieldValidation } from './fieldValidation';
import {
  defineAccessors,
  type ErrorOptions,
  type Getters,
  NodeModel,
  type Setters,
} from './NodeModel';
import { normalizeEditorHtml } from './normalizeEditorHtml';
import type {
  FieldCallbacks,
  FieldDisplay,
  FieldError,
  FieldNode,
  FormValues,
  ModelMessages,
  ValidationRule,
} from './pageModel';
import { UiType } from './UiType';

type Fields = Record<string, unknown>;
type OwnDisplay = Omit<
  FieldDisplay,
  | 'errors'
  | 'internalErrors'
  | 'unfinishedText'
  | 'isVisible'
  | 'isErrorVisible'
  | 'isExcludeFromPayload'
>;
type OwnCallbacks = Omit<FieldCallbacks, 'onValidate'>;
interface Metadata {
  initialValue: unknown;
  customMetaData: Fields | undefined;
}
/**
 * Maps entry names to types for both `Getters` and `Setters`. This only describes the methods: a
 * name added here also needs a path in the `defineAccessors` call below, or its methods pass the
 * type check but don't exist at runtime.
 */
type Entries = OwnDisplay & OwnCallbacks & Metadata;

/** Validated nodes whose errors depend on nothing but the node. Skipping them speeds up large forms. */
const checkedAlone = new WeakSet<FieldNode>();

/** The model of one field. `getLabel`, `setIsRequired` and the like read and change the field's node. */
export interface FieldModel
  extends Getters<Entries>,
    Omit<Setters<Entries, FieldModel>, 'setUiType' | 'setSystemSettingLink'> {}

export class FieldModel extends NodeModel<FieldNode> {
  constructor(node: FieldNode) {
    super(node, 'field', 'FieldModel');
  }

  /**
   * Builds the node of a new field that is visible, editable and enabled, and has no errors or
   * rules. As `isValidateInvisible` starts as true, hiding the field later doesn't stop its
   * validation.
   */
  static getEmptyModel(uiType: UiType, uiTypeProps: Fields = {}): FieldNode {
    if (!uiType) throw new Error('uiType cannot be empty');
    return {
      type: 'field',
      value: normalizeValue(uiType, undefined),
      _display: {
        uiType,
        uiTypeProps,
        errors: [],
        internalErrors: [],
        buttonAriaLabel: '',
        isWide: false,
        isFormWhenWide: true,
        isCustomRequiredValidation: false,
        isVisible: true,
        isRequired: false,
        isEditable: true,
        isEnabled: true,
        isErrorVisible: false,
        isValidateInvisible: true,
        itemClass: uiType === UiType.CHECK_BOX ? 'm-item-bottom' : undefined,
        modifiers: '',
      },
      _callbacks: { onValidate: [] },
      _customMetaData: {},
    };
  }

  getValue() {
    return this.__internalModel.value;
  }

  setValue(value: unknown) {
    return this.setProp('value', normalizeValue(this.getUiType(), value));
  }

  getTextLabel() {
    return getLabelText(this.getLabel());
  }

  setIsVisible(isVisible: boolean) {
    return this.setProp('_display.isVisible', isVisible);
  }

  override setIsErrorVisible(isErrorVisible = true) {
    return this.setProp('_display.isErrorVisible', isErrorVisible);
  }

  /**
   * Anything but a string is ignored and leaves the present link in place, so `undefined` doesn't
   * remove a link.
   */
  setSystemSettingLink(link: unknown) {
    return typeof link === 'string' ? this.setProp('_display.systemSettingLink', link) : this;
  }

  /**
   * Merges into the present props, whereas `setUiTypeProps` takes a complete new set.
   */
  updateUiTypeProps(props: Fields) {
    return this.mergeProp('_display.uiTypeProps', props);
  }

  updateCustomMetadata(fields: Fields) {
    return this.mergeProp('_customMetaData', fields);
  }

  override getIsExcludeFromPayload() {
    return this.__internalModel._display?.isExcludeFromPayload;
  }

  override setIsExcludeFromPayload(isExcluded?: boolean) {
    return this.setProp('_display.isExcludeFromPayload', isExcluded);
  }

  /** The errors with the field's own name and label, even if only a part of the value is wrong. */
  override getErrors({ skipDisabled = false }: ErrorOptions = {}): FieldError[] {
    // Disabled fields are left out only on request. Their errors stay stored and show up again
    // once the field is enabled.
    if (skipDisabled && !this.getIsEnabled()) return [];
    const errors = this.__internalModel._display?.errors ?? [];
    if (!errors.length) return [];
    const own = { fieldName: this.getName(), fieldLabel: this.getTextLabel() };
    // The own name and label are spread last, so they win over those in the stored error. An error
    // stored with the `fieldName` "city" is returned under the name of the whole address field.
    return errors.map((error) => ({ ...error, ...own }));
  }

  setErrors(errors: readonly FieldError[]) {
    return this.setProp('_display.errors', errors);
  }

  override getInternalErrors() {
    return this.__internalModel._display?.internalErrors ?? [];
  }

  setInternalErrors(errors: readonly FieldError[]) {
    // Unfinished text is only meaningful next to an internal error, so it goes away together with
    // the last one.
    if (!errors.length) this.setUnfinishedText(undefined);
    return this.setProp('_display.internalErrors', errors);
  }

  /** Text that isn't a valid value yet. `undefined` once the field has a value or no more errors. */
  getUnfinishedText() {
    const value = this.getValue();
    // The value of a date-time field can be an object that has a time but no date yet, so the date
    // alone decides whether the field counts as empty.
    const hasTime = this.getUiType() === UiType.DATE_TIME_INPUT && isPlainObject(value);
    const date = hasTime ? value.date : value;
    const isUnfinished = isEmptyValue(date) && this.getInternalErrors().length > 0;
    return isUnfinished ? this.__internalModel._display?.unfinishedText : undefined;
  }

  setUnfinishedText(text?: string) {
    // Keeps the node if the text is the same, since a new node would make `revalidate` check the
    // field again.
    const isSame = text === this.__internalModel._display?.unfinishedText;
    return isSame ? this : this.setProp('_display.unfinishedText', text);
  }

  override hasErrorModelMessages() {
    return this.hasErrors();
  }

  override getAllMessages() {
    const internalFieldErrors = this.getInternalErrors();
    // Whether the error says that a required field is empty, although it has a text that isn't valid yet.
    const isTyped = ({ errorCode, parameters }: FieldError) =>
      errorCode === ERROR_CODE.REQUIRED &&
      internalFieldErrors.some((error) => deepEqual(error.parameters, parameters));
    return {
      global: [],
      fieldErrors: this.getErrors().filter((error) => !isTyped(error)),
      internalFieldErrors,
    };
  }

  addErrors(errors?: readonly FieldError[]) {
    if (!errors?.length) return this;
    // Extends the stored errors, not the result of `getErrors`, which would replace the names of
    // single address parts with the field's own name.
    return this.setErrors([...(this.__internalModel._display?.errors ?? []), ...errors]);
  }

  override addErrorsFromMap(errors: Readonly<Record<string, readonly FieldError[]>>) {
    const name = this.getName() ?? '';
    // The own-property check keeps a field named like a built-in member, such as "constructor",
    // from picking up something inherited.
    return this.addErrors(Object.hasOwn(errors, name) ? errors[name] : undefined);
  }

  /** Adds the service's errors. Each part of an address or of national ids has errors under its own name. */
  override setOnAddModelMessages(messages?: ModelMessages) {
    const found = messages?.errors?.field;
    if (!found) return this;
    if (!hasNamedParts(this.getUiType())) return this.addErrorsFromMap(found);
    // The aliases map the name of each part to the key used by the service. With { city:
    // 'home.city' }, errors found under "home.city" are added with the `fieldName` "city". Without
    // aliases, nothing is added.
    const names = Object.entries(this.getOnErrorAliases()?.() ?? {});
    return this.addErrors(
      names.flatMap(([fieldName, key]) =>
        (found[key] ?? []).map((error) => ({ ...error, fieldName })),
      ),
    );
  }

  /** Errors from the service are removed only with `isAll`. */
  override clearErrors(isAll = false) {
    const errors = this.getErrors();
    const kept = isAll ? [] : errors.filter(({ isServerError }) => isServerError);
    return kept.length === errors.length ? this : this.setErrors(kept);
  }

  getOnValidate(): readonly ValidationRule[] {
    return this.__internalModel._callbacks?.onValidate ?? [];
  }

  addValidation(rule?: ValidationRule) {
    const rules = this.getOnValidate();
    // For rules with the same id the first one stays. Rules without an id can't be recognised as
    // duplicates, so each call adds them again.
    if (!rule || rules.some(({ id }) => id && id === rule.id)) return this;
    return this.setProp('_callbacks.onValidate', [...rules, rule]);
  }

  removeValidation(id: unknown) {
    if (typeof id !== 'string') return this;
    // Rules without an id stay, whatever id is passed.
    const kept = this.getOnValidate().filter((rule) => !rule.id || rule.id !== id);
    return this.setProp('_callbacks.onValidate', kept);
  }

  /** Validates the field, and adds the errors that are found to the existing ones. */
  validate({ allValues }: { allValues: FormValues }) {
    const isChecked = this.getIsVisible() || this.getIsValidateInvisible();
    if (isChecked) runFieldValidation({ value: this.getValue(), allValues, fieldModel: this });
    return this;
  }

  override revalidate(values: { allValues: FormValues }) {
    const node = this.__internalModel;
    if (checkedAlone.has(node)) return this;
    // Removes all errors, including those from the service, because `validate` only appends and
    // would otherwise repeat the ones found before.
    if (node._display?.errors?.length) this.setErrors([]);
    this.validate(values);
    const errors = this.__internalModel._display?.errors ?? [];
    // Compares the errors four levels deep, since parameters of their templates may be React elements.
    const isSame = deepEqual(node._display?.errors ?? [], errors, { depth: 4 });
    // Puts the earlier node back if the errors came out the same, so the field still counts as
    // unchanged. Anything else that changed in the node during validation is dropped with it.
    if (isSame) this.__internalModel = node;
    // Must come after the node has been settled above, so that the node which stays in use is the
    // one remembered. The next setter that replaces the node makes the field due for a check
    // again.
    if (this.isCheckedAlone()) checkedAlone.add(this.__internalModel);
    return this;
  }

  /** Whether the field's errors depend on its own data alone, not on custom rules or controls. */
  private isCheckedAlone() {
    return !this.getOnValidate().length && !this.getUiTypeProps()?.renderConfig;
  }

  override getIsDirty() {
    if (this.getIsExcludedFromDirtyCheck()) return false;
    const [value, initialValue] = [this.getValue(), this.getInitialValue()];
    const isDirty = this.getOnCheckIsDirty();
    // A custom check has the last word, even where both values are empty.
    if (isDirty) return isDirty(value, initialValue);
    // Different kinds of empty values count as equal, so a field that goes from one to another
    // isn't dirty.
    if (isEmptyValue(value) && isEmptyValue(initialValue)) return false;
    const isMarkup = this.getUiType() === UiType.TEXT_EDITOR && value && initialValue;
    if (isMarkup && typeof value === 'string' && typeof initialValue === 'string') {
      return normalizeEditorHtml(value) !== normalizeEditorHtml(initialValue);
    }
    // Objects and arrays are compared by identity: a new array with equal items makes the field
    // dirty.
    return !Object.is(value, initialValue);
  }

  override resetDirty() {
    return this.setInitialValue(this.getValue()) as this;
  }

  override revertValueToTheInitialState() {
    // Drops the unfinished text as well, which could otherwise show up again beside an empty
    // initial value.
    return this.setUnfinishedText(undefined).setValue(this.getInitialValue());
  }

  override toValues(): FormValues {
    const name = this.getName();
    return name === undefined ? {} : { [name]: this.getValue() };
  }

  override toPayload() {
    if (this.getIsExcludeFromPayload()) return {};
    // If the converter returns null or `undefined`, the plain name and value are sent. An empty
    // object counts as a result and is sent as it is.
    return this.getOnConvertToPayload()?.(this.getValue()) ?? this.toValues();
  }

  /**
   * The result of `update` is ignored, so the function has to change the model that it receives.
   */
  updateField(update: (field: this) => unknown) {
    update(this);
    return this;
  }

  setFieldTo(container: { setField(field: FieldModel): unknown }) {
    container.setField(this);
    return this;
  }
}

/**
 * The type rejects names that aren't entries, but it doesn't notice when one is missing from the
 * list.
 */
const DISPLAY: readonly (keyof OwnDisplay)[] = [
  'uiType',
  'uiTypeProps',
  'label',
  'buttonAriaLabel',
  'isWide',
  'isFormWhenWide',
  'isCustomRequiredValidation',
  'isRequired',
  'isEditable',
  'isEnabled',
  'isValidateInvisible',
  'itemClass',
  'modifiers',
  'trackingId',
  'toggleTrackingId',
  'labelTrackingId',
  'browseIconTrackingId',
  'clearIconTrackingId',
  'labelLinkNavigator',
  'systemSettingLink',
  'classicLink',
  'isExcludedFromDirtyCheck',
];
const CALLBACKS: readonly (keyof OwnCallbacks)[] = [
  'onConvertToPayload',
  'onCheckIsDirty',
  'onErrorAliases',
];
// Runs once while the module loads, so both lists must be initialised above it. For example,
// "label" gets the path `_display.label`, and "onCheckIsDirty" gets `_callbacks.onCheckIsDirty`.
defineAccessors(FieldModel.prototype, {
  initialValue: 'initialValue',
  customMetaData: '_customMetaData',
  ...Object.fromEntries(DISPLAY.map((name) => [name, `_display.${name}`])),
  ...Object.fromEntries(CALLBACKS.map((name) => [name, `_callbacks.${name}`])),
});

/** Adds the default country to an address without a country. */
const normalizeValue = (uiType: UiType | undefined, value: unknown) =>
  uiType === UiType.ADDRESS ? withCountry(value as AddressRecord | undefined) : value;

const hasNamedParts = (uiType?: UiType) =>
  uiType === UiType.ADDRESS || uiType === UiType.NATIONAL_ID_NUMBERS;

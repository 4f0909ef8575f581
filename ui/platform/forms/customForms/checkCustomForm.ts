/*
 * Checks the fields of a scanned form before it is sent, and sums up the service's messages
 * afterwards. `checkModelErrors` runs `validateFieldModel` on each field, which picks the checks
 * by the field's type and returns the first error found; the small validators can also be called
 * alone. `checkErrors` does no checking, but groups the messages in the response by page. Both
 * produce a summary that leaves out pages with nothing to report. Validators return `undefined`
 * for a valid field, never an empty array, because the callers rely on `??` and on truthiness.
 */
import { ERROR_CODE } from '../../components/LibraryConstants';
import { checkStandardNationalId } from '../../components/nationalIds/checkNationalId';
import { isStandardKind } from '../../components/nationalIds/nationalIdConstants';
import {
  CUSTOM_FORM_FIELD_TYPE,
  type CustomFormErrorSummary,
  type CustomFormField,
  type CustomFormPage,
  getListedId,
  isIdType,
  isProfile,
  isSameId,
  type UserMessage,
} from './customFormTypes';
import { sortPages } from './readCustomForm';

/** The codes of a field's errors, `undefined` if there are none. */
type Codes = readonly string[] | undefined;
type Checked = Pick<CustomFormField, 'type' | 'required' | '_access'> & Partial<CustomFormField>;

const TYPE = CUSTOM_FORM_FIELD_TYPE;
const MISSING: Codes = ['required'];

/**
 * Both letters exclude D, F, I, Q, U and V, and the second one also excludes O.
 */
const NIN_LETTERS = /[A-CEGHJ-PR-TW-Z][A-CEGHJ-NPR-TW-Z]/.source;
/**
 * Starts with an empty alternative, so an empty text matches. It has to be put in parentheses
 * before `^` and `$` are added, since these would otherwise bind only to the first and last
 * alternatives.
 */
const NINE_DIGITS = /|\d{3} \d{3} \d{3}|\d{9}/.source;

/** Patterns for the ids and email addresses in forms. Only `EMAIL_REGEXP` refuses an empty text. */
export const CUSTOM_FORM_PATTERNS = {
  SSN_REGEXP: /^(|\d{3}-\d\d-\d{4}|\d{9})$/,
  SIN_REGEXP: /^(|\d{3}-\d{3}-\d{3}|\d{9})$/,
  BSN_REGEXP: new RegExp(`^(${NINE_DIGITS})$`),
  TFN_REGEXP: new RegExp(`^(${NINE_DIGITS})$`),
  NIN_REGEXP: new RegExp(`^(|${NIN_LETTERS}(\\s\\d\\d){3}\\s[A-D]|${NIN_LETTERS}\\d{6}[A-D])$`),
  NSS_REGEXP: /^(|\d{6}[a-z\d]\d{6}\s?(0[1-9]|[1-8]\d|9[0-7]))$/i,
  EMAIL_REGEXP:
    /^[\w.!#$%&'*+\-/=?^`{|}~]+@(\[(\d{1,3}\.){3}|([a-z\d-]+\.)+)([a-z]{2,}|\d{1,3})\]?$/i,
} as const;

/**
 * Keyed by field type. A type without an entry has no format to check.
 */
const PATTERNS: Record<string, RegExp> = {
  SSN: CUSTOM_FORM_PATTERNS.SSN_REGEXP,
  SIN: CUSTOM_FORM_PATTERNS.SIN_REGEXP,
  BSN: CUSTOM_FORM_PATTERNS.BSN_REGEXP,
  TFN: CUSTOM_FORM_PATTERNS.TFN_REGEXP,
  NIN: CUSTOM_FORM_PATTERNS.NIN_REGEXP,
  NSS: CUSTOM_FORM_PATTERNS.NSS_REGEXP,
  EMAIL: CUSTOM_FORM_PATTERNS.EMAIL_REGEXP,
};

/** 0 counts as a value. */
const isEmpty = (value: unknown) => !value && value !== 0;
/**
 * A single asterisk is enough: "***-**-6789" counts as masked, and its format isn't checked.
 */
const isMasked = (value: unknown) => String(value).includes('*');

/** Whether the field has to be filled in. With `isReadOnly`, this includes fields without edit access. */
function mustBeFilled({ required, _access }: Checked, isReadOnly: boolean, isSkipped: boolean) {
  if (!required || isSkipped) return false;
  // A signature that still waits for other fields has `edit: false` and the skip flag, so it isn't
  // reported as missing even with `isReadOnly`.
  return _access?.edit || (isReadOnly && !_access?.skip_sign_field_validation);
}

export function requiredValidation(
  field: Checked,
  value: unknown,
  isReadOnly = false,
  isSkipped = false,
): Codes {
  if (!mustBeFilled(field, isReadOnly, isSkipped)) return undefined;
  const isBlank = typeof value === 'string' && !value.trim();
  // A signature field that isn't signed has the value 0.
  const isUnsigned = field.type === TYPE.SIGN && value === 0;
  // `false` counts as empty, and so does a text of blanks. The number 0 is a valid entry except in
  // a signature field.
  return isEmpty(value) || isBlank || isUnsigned ? MISSING : undefined;
}

/**
 * Numbers are measured as text: 12345 has the length 5 and fails a maximum of 4. A missing maximum
 * or a maximum of 0 means no limit.
 */
export const maxLengthValidation = ({ max_length }: Partial<Checked>, value: unknown): Codes =>
  value && max_length && String(value).length > max_length ? ['max_length'] : undefined;

/**
 * An empty value passes, so that an optional field can stay blank; "ab" fails a minimum of 3.
 */
export const minLengthValidation = ({ min_length }: Partial<Checked>, value: unknown): Codes =>
  value && min_length && String(value).length < min_length ? ['min_length'] : undefined;

export function regexpValidation({ type }: Pick<Checked, 'type'>, value: unknown): Codes {
  if (!value || isMasked(value)) return undefined;
  // The comparison with `false` matters: for a type without a pattern the result is `undefined`,
  // which must not count as an error.
  return PATTERNS[type]?.test(String(value)) === false ? ['field error'] : undefined;
}

export function validateNationalNumbers(field: Checked, value: unknown): Codes {
  if (!value || isMasked(value) || !isStandardKind(field.type)) return undefined;
  const props = { required: field.required };
  return (checkStandardNationalId(field.type, { value, props }) as Codes) ?? undefined;
}

/**
 * Checks the list entry that the value refers to, not just the value. An optional field without a
 * value passes at once.
 */
export function validateListRequired(
  field: Checked,
  value: unknown,
  isReadOnly = false,
  isSkipped = false,
): Codes {
  const { type, list, required, allow_new, _access } = field;
  if (!list?.items || (isEmpty(value) && !required)) return undefined;
  // For a pay grade "12|3", only "12" is looked up. Ids are compared as text, so the number 12
  // matches it.
  const chosen = getListedId(type, value);
  const item = list.items.find(({ id }) => isSameId(id, chosen));
  // An entry can have an id but a blank text. Selecting it doesn't fill in a required field.
  if (item) return requiredValidation(field, item.value, isReadOnly, isSkipped);
  // If the list accepts new entries, any text is valid.
  if (allow_new && !isEmpty(value)) return undefined;
  // Reached if the value is empty or isn't in the list, for example because its entry is gone. A
  // required field then counts as missing.
  return required && !isSkipped && !_access?.skip_sign_field_validation ? MISSING : undefined;
}

/** The name that a radio button group's copies for phones and desktops share. */
const getGroupName = (name = '') => name.replace('_mobile', '').replace('_desktop', '');

export function validateRadioButtonGroup(
  fields: readonly Partial<CustomFormField>[],
  { name }: Partial<CustomFormField>,
): Codes {
  const group = getGroupName(name);
  // One chosen button satisfies the whole group, whichever copy it is in: "shift_mobile" and
  // "shift_desktop" both belong to "shift".
  const isChosen = fields.some(
    (field) => getGroupName(field.name) === group && !isEmpty(field.value),
  );
  return isChosen ? undefined : [ERROR_CODE.REQUIRED];
}

export function validateRadioButton(
  fields: readonly Partial<CustomFormField>[],
  field: Checked,
  value: unknown,
  isReadOnly = false,
  isSkipped = false,
): Codes {
  // The group is searched only if this button has no value itself and has to be filled in.
  const isOpen = isEmpty(value) && mustBeFilled(field, isReadOnly, isSkipped);
  return isOpen ? validateRadioButtonGroup(fields, field) : undefined;
}

/**
 * Contacts are passed in separately, as they aren't stored in the field's `value`.
 */
export const validateContacts = (
  contacts: readonly unknown[] | undefined,
  { required }: Pick<Checked, 'required'>,
  isSkipped = false,
): Codes => (required && !isSkipped && !contacts?.length ? MISSING : undefined);

/**
 * Holds the service's names, so `TYPE.TEXT` stands for "TEXT_AREA". Types ending in "_PROFILE" and
 * standard national ids aren't listed; `validateFieldModel` adds them by its own tests.
 */
const CAN_BE_REQUIRED = new Set<string>([
  TYPE.TEXT,
  TYPE.NUM,
  TYPE.MONEY,
  TYPE.CHAR,
  TYPE.CHECKBOX,
  TYPE.DATE,
  TYPE.DATE_SUBMITTED,
  TYPE.TIME,
  TYPE.INT,
  TYPE.EMAIL,
  TYPE.LINK,
  TYPE.SIGN,
  TYPE.SYSTEM_ACCOUNT,
  TYPE.ADDRESS_STATE,
  TYPE.PAY_GRADE,
  TYPE.PROFILE,
]);
const HAS_LENGTH = new Set<string>([TYPE.TEXT, TYPE.CHAR, TYPE.SYSTEM_ACCOUNT]);

/** Returns the first error of a field. */
export function validateFieldModel(
  fields: readonly CustomFormField[],
  field?: CustomFormField,
  contacts?: readonly unknown[],
  isSkipped = false,
): Codes {
  if (!field) return undefined;
  const { type, value, unMaskedInput } = field;
  if (type === TYPE.CONTACTS) return validateContacts(contacts, field, isSkipped);
  if (type === TYPE.RADIO_BUTTON) {
    return validateRadioButton(fields, field, value, false, isSkipped);
  }
  const isNationalId = isIdType(type) && isStandardKind(type);
  const checkRequired = field.list ? validateListRequired : requiredValidation;
  // The order decides which error the user sees: a missing value comes before a wrong length, and
  // that before a wrong format. `value` may be masked and then passes the format check, so
  // `unMaskedInput` is checked too.
  return (
    (CAN_BE_REQUIRED.has(type) || isProfile(type) || isNationalId
      ? checkRequired(field, value, true, isSkipped)
      : undefined) ??
    (HAS_LENGTH.has(type) ? maxLengthValidation(field, value) : undefined) ??
    regexpValidation(field, unMaskedInput) ??
    regexpValidation(field, value) ??
    (field.renderType === TYPE.COST_CENTER
      ? requiredValidation(field, value, false, isSkipped)
      : undefined) ??
    validateNationalNumbers(field, unMaskedInput)
  );
}

interface CheckedForm {
  pages: readonly CustomFormPage[];
  contacts?: readonly { fieldId: number; contacts?: readonly unknown[] }[];
  /** Whether a rule of the form has disabled a field, by the field's id. */
  disabledFields?: Readonly<Record<number, boolean>>;
}

/** The errors in a form that is about to be sent. */
export function checkModelErrors({
  pages,
  contacts = [],
  disabledFields = {},
}: CheckedForm): CustomFormErrorSummary<CustomFormField> {
  const wrong = pages.flatMap(({ number, fields }) => {
    const found = fields.flatMap((field) => {
      const own = contacts.find(({ fieldId }) => fieldId === field.id)?.contacts;
      // A disabled field skips only the checks for missing values. Text that is in it still has to
      // have a valid length and format.
      const errors = validateFieldModel(fields, field, own, disabledFields[field.id]);
      return errors ? [{ ...field, errors }] : [];
    });
    if (!found.length) return [];
    return { number, fields: found, hasErrors: true as const, errorsCount: found.length };
  });
  const totalErrors = wrong.reduce((sum, { errorsCount }) => sum + errorsCount, 0);
  // Despite its name, `firstPageIndex` holds a page number. It is taken from the first faulty page
  // in the given order, as the pages aren't sorted here.
  return {
    pages: wrong,
    hasAnyErrors: wrong.length > 0,
    ...(wrong[0] && { firstPageIndex: wrong[0].number, totalErrors }),
  };
}

interface AnsweredField {
  id: number;
  user_messages?: readonly UserMessage[];
}

export const buildErrors = ({ user_messages }: Partial<AnsweredField>) =>
  user_messages?.map(({ text }) => text);

/** The messages in the service's response to a form that was sent. */
export function checkErrors(answer: {
  pages?: readonly { number: number; fields?: readonly AnsweredField[] }[];
}): CustomFormErrorSummary<AnsweredField & { errors?: string[] }> {
  // Copied because `sortPages` is used for its effect on the array, which would otherwise reorder
  // the caller's answer.
  const sorted = [...(answer.pages ?? [])];
  sortPages(sorted);
  const totals = { ERROR: 0, WARN: 0, INFO: 0 };
  const pages = sorted.flatMap(({ number, fields = [] }) => {
    const told = fields.filter(({ user_messages }) => user_messages?.length);
    if (!told.length) return [];
    // Also adds to `totals`, so it must run exactly once per page and severity. Messages of other
    // severities aren't counted, but their texts are still passed on.
    const count = (severity: keyof typeof totals) => {
      const messages = told.flatMap(({ user_messages = [] }) => user_messages);
      const found = messages.filter((message) => message.severity === severity).length;
      totals[severity] += found;
      return found;
    };
    const [errorsCount, warningsCount, infosCount] = [count('ERROR'), count('WARN'), count('INFO')];
    return {
      number,
      fields: told.map((field) => ({
        id: field.id,
        user_messages: field.user_messages,
        errors: buildErrors(field),
      })),
      ...(errorsCount && { hasErrors: true as const, errorsCount }),
      ...(warningsCount && { warningsCount }),
      ...(infosCount && { infosCount }),
    };
  });
  // Pages with only warnings or infos are passed over: with an info on page 3 and an error on page
  // 5, `firstPageIndex` is 5.
  const firstWrong = pages.find(({ hasErrors }) => hasErrors);
  return {
    pages,
    anyMessages: pages.length > 0,
    success: !totals.ERROR,
    ...(firstWrong && { firstPageIndex: firstWrong.number, totalErrors: totals.ERROR }),
    ...(totals.WARN && { totalWarns: totals.WARN }),
    ...(totals.INFO && { totalInfos: totals.INFO }),
  };
}

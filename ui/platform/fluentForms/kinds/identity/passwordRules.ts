/*
 * Turns the configuration of a password field into rules and applies them to a password.
 * `createPasswordRules` picks the configured rules in display order, and `applyPasswordRules`
 * collects one message from each and sums them up as error flags. Texts are localized when a rule
 * is created, not when it runs, so rules must be created again to change language. The import of
 * `./texts` comes first because it registers those texts.
 */
import { localize } from '@tovu/i18n';
import {
  PasswordMessageStatus,
  type PasswordRule as PasswordRuleMessage,
} from '../../../components/formControls/password/passwordMessageStatus';
import './texts';

/** Returns whether a password meets the rule, with a text. An empty password meets no rule. */
export type PasswordRule = (password: string) => [PasswordRuleMessage];

/** The rules for a password field. Rules that are missing or `false` don't apply. */
export interface PasswordRulesConfig {
  /**
   * Both limits are included.
   */
  lengthRule?: { max: number; min: number } | false;
  /**
   * Counts kinds of characters, not special characters: 3 means three of the four classes below.
   */
  specialCharactersCountRule?: { minChars: number } | false;
  /**
   * The longest run of one character that is still accepted.
   */
  noRepeatableCharactersRule?: { max: number } | false;
  /**
   * The name that must not occur in the password, not a message. An empty text forbids nothing.
   */
  noUserNameRule?: { text: string } | false;
  noLeadingSpace?: boolean;
  noTrailingSpace?: boolean;
}

const { ERROR, SUCCESS } = PasswordMessageStatus;

/**
 * The password is tested before `isMet`, because an empty one would otherwise pass rules such as
 * the one against leading spaces.
 */
const createRule =
  (text: string, isMet: (password: string) => boolean): PasswordRule =>
  (password) => [{ type: password && isMet(password) ? SUCCESS : ERROR, text }];

/**
 * Takes the maximum first, unlike the text. Length is counted in UTF-16 units, so most emoji count
 * as two or more.
 */
export const createLengthRule = (max: number, min: number) =>
  createRule(
    localize('core.passwordInput.rules.charactersLong', { min, max }),
    ({ length }) => length >= min && length <= max,
  );

/**
 * Only letters A to Z count, and a space is a special character. None of these patterns has the
 * `g` flag, which would make `test` remember its position between calls.
 */
const CHARACTER_CLASSES = [/[A-Z]/, /[a-z]/, /\d/, /[ !@#$%^&*()_+\-=[\]{};':"\\|,.<>/?]/];

export const createComplexityRule = (minimum: number) =>
  createRule(
    localize('core.passwordInput.rules.passComplexity', {
      min_complexity: minimum,
      max_complexity: String(CHARACTER_CLASSES.length),
    }),
    (password) => CHARACTER_CLASSES.filter((kind) => kind.test(password)).length >= minimum,
  );

/**
 * With a maximum of 2 the pattern is `(.)\1{2}`, three equal characters in a row: `baaab` fails
 * and `aabb` passes. The `s` flag includes line breaks.
 */
export const createNoRepeatableCharactersRule = (max: number) =>
  createRule(
    localize('core.passwordInput.rules.noRepeatable', { length: max }),
    (password) => !new RegExp(`(.)\\1{${max}}`, 's').test(password),
  );

export const createNoUserNameRule = (forbidden: readonly string[], message: string) =>
  createRule(message, (password) => {
    // Both sides are lowered, so `Durand` is also found in `xDURANDx`.
    const text = password.toLowerCase();
    // Every text contains the empty text, so without the first test an empty name would refuse all
    // passwords.
    return !forbidden[0] || !forbidden.some((name) => text.includes(name.toLowerCase()));
  });

export const createNoLeadingSpaceRule = (isOn: boolean) =>
  createSpaceRule(isOn, 'core.passwordInput.rules.noLeadingSpace', /^\s/);

export const createNoTrailingSpaceRule = (isOn: boolean) =>
  createSpaceRule(isOn, 'core.passwordInput.rules.noTrailingSpace', /\s$/);

/**
 * A rule that is off skips `createRule` and reports success even for an empty password. The
 * pattern `\s` covers tabs and line breaks too.
 */
function createSpaceRule(isOn: boolean, key: string, space: RegExp): PasswordRule {
  const text = localize(key);
  return isOn
    ? createRule(text, (password) => !space.test(password))
    : () => [{ type: SUCCESS, text }];
}

/** The rules of a password field, in the order in which they are listed. */
export function createPasswordRules({
  lengthRule,
  specialCharactersCountRule,
  noRepeatableCharactersRule,
  noUserNameRule,
  noLeadingSpace,
  noTrailingSpace,
}: PasswordRulesConfig = {}) {
  // The order here is the order on screen, whatever the order of the configuration.
  const rules = [
    lengthRule && createLengthRule(lengthRule.max, lengthRule.min),
    specialCharactersCountRule && createComplexityRule(specialCharactersCountRule.minChars),
    noRepeatableCharactersRule && createNoRepeatableCharactersRule(noRepeatableCharactersRule.max),
    noUserNameRule &&
      createNoUserNameRule([noUserNameRule.text], localize('core.passwordInput.rules.noUser')),
    noLeadingSpace && createNoLeadingSpaceRule(true),
    noTrailingSpace && createNoTrailingSpaceRule(true),
  ];
  return rules.filter((rule) => typeof rule === 'function');
}

interface PasswordCheck {
  validationRules: readonly PasswordRule[];
  value: string;
  isHasError?: boolean;
  isErrorIconShown?: boolean;
}

/** Checks a password against the rules. An empty password isn't marked as wrong. */
export function applyPasswordRules({
  validationRules,
  value,
  isHasError = false,
  isErrorIconShown = false,
}: PasswordCheck) {
  const messages = validationRules.flatMap((rule) => rule(value));
  // An empty password still gets its unmet messages but isn't broken, so callers that require one
  // must test for that themselves.
  const isBroken = value !== '' && messages.some(({ type }) => type === ERROR);
  // Flags that the caller passes as true stay true; the rules can only add an error.
  return {
    messages,
    isHasError: isBroken || isHasError,
    isErrorIconShown: isBroken || isErrorIconShown,
  };
}

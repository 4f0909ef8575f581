/*
 * Checks the password rules through the same two steps that the field uses: building them from a
 * configuration, then applying them to a value.
 */
import { expect, test } from 'vitest';
import { applyPasswordRules, createPasswordRules, type PasswordRulesConfig } from './passwordRules';

const check = (config: PasswordRulesConfig, value: string) =>
  applyPasswordRules({ validationRules: createPasswordRules(config), value });

// Values sit on both sides of each limit. `ÄÖab1` is refused because its capitals are outside A to
// Z, which leaves two kinds of characters.
test.each<[PasswordRulesConfig, accepted: string[], refused: string[]]>([
  [{ lengthRule: { min: 8, max: 10 } }, ['12345678', '1234567890'], ['1234567', '12345678901']],
  [{ specialCharactersCountRule: { minChars: 3 } }, ['abC1', 'ab 1', 'ab\\1'], ['abc1', 'ÄÖab1']],
  [{ noRepeatableCharactersRule: { max: 2 } }, ['aabb'], ['baaab']],
  [{ noUserNameRule: { text: 'Durand' } }, ['durant'], ['xDURANDx']],
  [{ noUserNameRule: { text: '' } }, ['durand'], []],
  [{ noLeadingSpace: true }, ['a b '], [' ab', '\tab', '\nab']],
  [{ noTrailingSpace: true }, [' a b'], ['ab ']],
])('%o', (config, accepted, refused) => {
  const isRefused = (password: string) => check(config, password).isHasError;
  // Comparing lists instead of booleans makes a failure name the passwords concerned.
  expect(accepted.filter(isRefused)).toEqual([]);
  expect(refused.filter(isRefused)).toEqual(refused);
});

test('an empty password meets no rule, and isn’t wrong yet', () => {
  const { messages, ...state } = check(
    { noLeadingSpace: true, lengthRule: { min: 1, max: 9 }, noUserNameRule: false },
    '',
  );
  // Length comes first although the configuration names it second, and the rule set to `false`
  // leaves no message.
  expect(messages).toMatchObject([
    { type: 'error', text: '1 to 9 characters' },
    { type: 'error', text: 'No space at the beginning' },
  ]);
  expect(state).toEqual({ isHasError: false, isErrorIconShown: false });
});

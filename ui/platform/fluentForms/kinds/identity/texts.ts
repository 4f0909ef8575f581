/*
 * Registers the English texts of the password rules. The names in braces must match the parameters
 * that `passwordRules.ts` gives to `localize`, such as `length` for `noRepeatable`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    passwordInput: {
      rules: {
        charactersLong: '{min} to {max} characters',
        passComplexity:
          '{min_complexity} of these {max_complexity}: capital letters, small letters, digits, special characters',
        noRepeatable: 'No character more than {length} times in a row',
        noUser: 'Not your name',
        noLeadingSpace: 'No space at the beginning',
        noTrailingSpace: 'No space at the end',
      },
    },
  },
});

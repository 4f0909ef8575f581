/*
 * Adds the texts whose braces `localize` fills with values.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    countUsers: '{count} users',
    usersCap: 'Users',
    textAndNMorePeople: '{text} and {N} more',
  },
});

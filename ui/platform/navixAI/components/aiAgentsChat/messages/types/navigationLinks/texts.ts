/*
 * Adds the headings for exact and similar matches under `navixAI`.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  navixAI: {
    navigationLinkExact: 'You can find this in:',
    navigationLinkSimilar: 'I found a related page that might help:',
  },
});

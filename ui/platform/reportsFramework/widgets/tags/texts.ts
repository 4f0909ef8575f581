/*
 * Adds the texts for the tag button and its load failure.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: { addTags: 'Add tags', tagsNotLoaded: 'The tags couldn’t be loaded.' },
});

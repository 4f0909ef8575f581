/*
 * Adds the forms' texts, such as those for fields that couldn't be loaded.
 */
import { addTexts } from '../core/i18n/addTexts';

export const texts = addTexts({
  core: { itemsPlaceholder: 'Items ({0})' },
  fluentForms: {
    fieldNotLoaded: 'This field couldn’t be loaded.',
    fieldsNotLoaded: 'These fields couldn’t be loaded.',
  },
});

/*
 * Adds the layouts' default texts when the module is loaded.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: { name: 'Name' },
});

/*
 * Supplies the English texts that the tooltip components look up with `localize`, after importing
 * this module.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    additionalInformation: 'Additional information',
    goToPage: 'Go to page',
    submenu: 'menu',
    tooltip: { additionalInformation: 'Additional information: {TITLE}' },
  },
  actions: { cancel: 'Cancel' },
});

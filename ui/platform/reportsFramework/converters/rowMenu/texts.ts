/*
 * Adds the row menu's texts to the `core` group.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    actions: 'Actions',
    moreActions: 'More actions',
    rowLevelActions: 'Actions for this row',
  },
});

/*
 * Hands the English texts of the tabs to `addTexts`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    contentTabs: 'Tabs',
    editTab: 'Edit tabs',
    error: 'Error',
    moreTabs: 'More tabs',
  },
});

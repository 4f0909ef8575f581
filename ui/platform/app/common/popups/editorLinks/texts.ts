/*
 * Registers the English texts of the link popups: their titles, field labels and buttons.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: {
    insertInternalLinkTooltip: 'Link to a page',
    insertPanelLinkTooltip: 'Link to the support panel',
    tab: 'Tab',
    textToDisplay: 'Text to display',
    title: 'Title',
  },
  settings: { editContent: { internalLink: 'Link to a page' } },
});

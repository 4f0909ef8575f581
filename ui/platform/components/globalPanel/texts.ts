/*
 * Registers the texts for closing, collapsing and resizing a panel.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { close: 'Close', collapse: 'Collapse' },
  actions: { growPanel: 'Widen panel', shrinkPanel: 'Narrow panel' },
});

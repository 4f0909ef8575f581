/*
 * Passes the wording for the collapsed panel's button and its checklist heading to `addTexts`.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { collapsedPanel: 'Collapsed panel' },
  hr: { checklist: 'Checklist' },
});

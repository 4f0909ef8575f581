/*
 * Registers the product names between which SentimentPanelHeader chooses, under the keys that it
 * passes to `localize`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  pallo: { orvantis: 'Orvantis', quillet: 'Quillet' },
});

/*
 * Adds the texts for the chart's menu, which `localize` looks up.
 */
import { addTexts } from '../../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { actions: 'Actions', print: 'Print', share: { downloadPNG: 'Download PNG' } },
});

/*
 * Adds texts for this folder, including the toggle's "Yes" and "No".
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { date: 'Date', no: 'No', time: 'Time', yes: 'Yes' },
});

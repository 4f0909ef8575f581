/*
 * Adds the labels that the date and time inputs localize.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { date: 'Date', time: 'Time' },
});

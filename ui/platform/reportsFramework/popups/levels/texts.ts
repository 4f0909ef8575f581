/*
 * Adds the label of one level; {0} takes its position, counted from 1.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: { level: 'Level {0}' },
});

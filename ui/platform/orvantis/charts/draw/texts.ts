/*
 * Registers the default texts for charts and for the threshold label's buttons.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  charts: { chartWarningMessagePhrase: 'at least {0}' },
  reports: { threshold: { hideInfo: 'Hide threshold label', showInfo: 'Show threshold label' } },
});

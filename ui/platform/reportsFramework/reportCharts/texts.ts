/*
 * Registers the texts that explain why a report's built-in chart can only be copied.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { saveACopy: 'Save a copy' },
  reports: {
    systemDefinedChartTooltipText:
      'This chart comes with the report and can’t be changed. To make changes, save a copy.',
    systemDefinedChartTooltipTitle: 'Built-in chart',
  },
});

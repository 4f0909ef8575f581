/*
 * Registers the two sentences that introduce or replace the report list.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  navixAI: {
    reportLinksNoReports: 'No reports match your question.',
    reportLinksSuccess: 'These reports match your question:',
  },
});

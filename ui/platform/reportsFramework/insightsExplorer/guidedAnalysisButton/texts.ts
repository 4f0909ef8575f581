import { addTexts } from '../../../core/i18n/addTexts';

/** Separate from the explorer's other texts, since each report has this button. */
export const texts = addTexts({
  reports: {
    guidedAnalysis: { featureName: 'Guided analysis' },
    thereIsNoData: 'There is no data',
  },
});

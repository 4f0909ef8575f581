import { addTexts } from '../../../core/i18n/addTexts';

/** Texts of the guided analysis button. Not among the explorer's, as each report has the button. */
export const texts = addTexts({
  reports: {
    guidedAnalysis: { featureName: 'Guided analysis' },
    thereIsNoData: 'There is no data',
  },
});

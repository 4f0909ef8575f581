import { addTexts } from '../../../core/i18n/addTexts';

/** Apart from the explorer's others, as each report has this button. */
export const texts = addTexts({
  reports: {
    guidedAnalysis: { featureName: 'Guided analysis' },
    thereIsNoData: 'There is no data',
  },
});

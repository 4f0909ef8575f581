import { addTexts } from '../../../core/i18n/addTexts';

/** Texts of the guided analysis button. Reports show it without loading the pivot explorer's texts. */
export const texts = addTexts({
  reports: {
    guidedAnalysis: { featureName: 'Guided analysis' },
    thereIsNoData: 'There is no data',
  },
});

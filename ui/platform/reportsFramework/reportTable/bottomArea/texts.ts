import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { totals: 'Totals' },
  reports: {
    noDataArea: {
      primaryMsg: 'Nothing to show',
      secondaryMsg: 'Change the filters or the parameters to see more.',
    },
  },
});

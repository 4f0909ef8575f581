import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { saveACopy: 'Save a copy' },
  reports: {
    systemDefinedChartTooltipText:
      'This chart belongs to the report and can’t be changed. Save a copy, and change the copy.',
    systemDefinedChartTooltipTitle: 'A chart of the report',
  },
});

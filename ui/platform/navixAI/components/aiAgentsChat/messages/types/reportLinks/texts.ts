import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  navixAI: {
    reportLinksNoReports: 'There is no report with the query.',
    reportLinksSuccess: 'Below are the reports with query :- ',
  },
});

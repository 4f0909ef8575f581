import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { endDate: 'End', startDate: 'Start' },
  hr: { invited: 'Invited' },
  reports: {
    allHRCollectors: 'All collectors',
    browseAndSearchHRCollector: 'Choose collectors',
    nHRCollectorsSelected: 'Collectors: {0}',
    searchHRCollector: 'Search for a collector',
  },
  survey: { editorStrings: { ed: { survey: 'Survey' } } },
});

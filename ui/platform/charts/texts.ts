import { addTexts } from '../core/i18n/addTexts';

export const texts = addTexts({
  charts: {
    back: 'Back',
    column: 'Column',
    loadFailed: "The chart can't be shown",
    loadFailedText: 'Check your connection, then try again.',
    name: 'Name',
    noData: 'No data to show',
    resetZoom: 'Reset zoom',
    row: 'Row',
    series: 'Series',
    tryAgain: 'Try again',
    unnamedChart: 'Chart',
    value: 'Value',
  },
});

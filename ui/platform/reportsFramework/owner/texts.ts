import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { tryAgain: 'Try again' },
  core: { difficultyRetrievingData: 'Difficulty retrieving data. Please try again later.' },
  reports: {
    noMorePinnedColumns: 'No more columns can be pinned. Unpin one first.',
    makeInBackground: 'Make in background',
    makeInBackgroundQuestion:
      'This report takes long. It can be made in the background while you go on working.',
    openDefaultView: 'Open the default view',
    viewDeletedMeanwhile:
      'This view has been deleted. Save again to keep what you see as a new view.',
    takesTooLong: 'This takes too long to show. Choose less, or have it made in the background.',
    tooManyInBackground:
      'Too many of your reports are being made in the background. Try again when one is done.',
  },
});

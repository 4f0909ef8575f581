/*
 * Registers the English messages and button labels for a report that fails to load, was deleted,
 * or takes too long.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * The tests of saving match parts of these sentences, such as 'Save it as a new view', so a new
 * wording has to be carried over to them.
 */
export const texts = addTexts({
  actions: { tryAgain: 'Try again' },
  core: { difficultyRetrievingData: 'The data couldn’t be loaded. Try again later.' },
  reports: {
    deletedViewCantRun: 'This view has been deleted. Save it as a new view before you schedule it.',
    noMorePinnedColumns: 'No more columns can be pinned. Unpin one first.',
    makeInBackground: 'Run in background',
    makeInBackgroundQuestion:
      'This report takes a while. It can run in the background while you keep working.',
    openDefaultView: 'Open default view',
    viewDeletedMeanwhile:
      'This view has been deleted. Save again to keep what you see as a new view.',
    takesTooLong:
      'This report takes too long to show. Narrow the filters, or run it in the background.',
    tooManyInBackground:
      'Too many of your reports are running in the background. Try again when one is done.',
  },
});

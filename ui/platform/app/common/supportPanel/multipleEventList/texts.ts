/*
 * Hands the topic list's texts to `addTexts` and exports the result; the `{0}` in `startedOn`
 * marks where a value goes.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  dashboard: { doNotShowThisTopicAgain: 'Don’t show this topic again' },
  core: {
    back: 'Back',
    loading: 'Loading',
    myEvents: {
      startedOn: 'Started on {0}',
      complete: 'complete',
      notReadYet: 'Not read yet',
      nothingLeft: 'You’ve hidden all topics on this page.',
      noContent: 'There is nothing more to read here yet.',
    },
  },
});

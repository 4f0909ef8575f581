/*
 * Passes the wizard's English texts, with placeholders for the step counts, to `addTexts`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    completed: 'Completed',
    group: 'Group',
    progressBar: {
      completeOf: 'Complete: {completed} of {total}',
      incompleteOf: 'Incomplete: {completed} of {total}',
    },
  },
});

/*
 * Registers the feedback form's texts, including the labels of the default tags.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * `feedbackTags.ts` refers to the tags' labels by their full keys, such as
 * 'navixAI.feedback.positiveTags.clear', so a key renamed here has to be renamed there as well.
 */
export const texts = addTexts({
  core: { yes: 'Yes', no: 'No', other: 'Other', send: 'Send' },
  actions: { close: 'Close' },
  navixAI: {
    feedback: {
      title: 'Did this help?',
      checkboxGroupTitle: 'What was it?',
      commentFieldTitle: 'Your comment',
      notSent: 'Your feedback couldn’t be sent. Try again.',
      positiveTags: {
        clear: 'Easy to understand',
        relevant: 'To the point',
        structured: 'Well ordered',
        accurate: 'Correct',
        solved: 'Solved my problem',
      },
      negativeTags: {
        incorrect: 'Not correct',
        unresolved: 'Didn’t solve my problem',
        unformatted: 'Hard to read',
        offensive: 'Offensive',
      },
    },
  },
});

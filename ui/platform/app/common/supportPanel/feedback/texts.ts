/*
 * Registers the English texts of the feedback panel, surveys and notifications, and exports what
 * `addTexts` returns.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', close: 'Close' },
  core: {
    SUBMIT: 'Submit',
    submittingFeedback: 'Sending your feedback',
    dontShowMeThisMessageAgain: 'Don’t show this message again',
    feedback: {
      feedback: 'Feedback',
      feedbackTitle: 'Your feedback',
      subHeader: 'What do you think of this page?',
      headerDescription: 'Two questions help us make it better. Comments are welcome, too.',
      pageCapabilities: 'This page does everything I need.',
      easyToUse: 'This page is easy to use.',
      commentDescription: 'What else should we know?',
      overallCapabilities: '{CONFIG_TITLE} does everything I need.',
      overallEasyToUse: '{CONFIG_TITLE} is easy to use.',
      overallCommentDescription: 'What else should we know about {CONFIG_TITLE}?',
      dontShowThisAgain: 'Don’t ask me again',
      saveDescription: 'Thank you for your feedback.',
      stronglyDisagree: 'Strongly disagree',
      disagree: 'Disagree',
      somewhatDisagree: 'Somewhat disagree',
      neutral: 'Neutral',
      somewhatAgree: 'Somewhat agree',
      agree: 'Agree',
      stronglyAgree: 'Strongly agree',
    },
  },
});

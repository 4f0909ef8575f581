import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', notNow: 'Not now', save: 'Save' },
  core: {
    icons: { delete: 'Delete' },
    retry: 'Try again',
  },
  navixAI: {
    navixAI: 'Navix AI',
    backOnline: 'The assistant is back.',
    chooseAgent: 'Change the agent: {name}',
    searchAgents: 'Search for an agent',
    noAgents: 'No agent is called that.',
    closeNavixAI: 'Close the assistant',
    fullScreenNavixAI: 'Full page',
    leaveFullScreen: 'Back to the side',
    suggestions: 'Suggestions',
    retrySendingMessage: 'Send the message again',
    errors: { badRequest: 'Your message couldn’t be sent.' },
    disclaimerText: 'The assistant can be wrong. Check what matters.',
    learnMore: 'Learn more',
    closeSplitScreen: 'Close this side',
    newestAnswer: 'Newest answer',
    noAnswerYet: 'The next answer will be here.',
  },
});

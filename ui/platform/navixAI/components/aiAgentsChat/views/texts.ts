/*
 * Registers the texts that the chat's views look up with `localize`. The views import this module
 * for that effect alone, so the import has to stay even though it binds no name.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * `{name}` in `chooseAgent` is a placeholder, so it must keep its spelling when the wording
 * changes.
 */
export const texts = addTexts({
  actions: { cancel: 'Cancel', notNow: 'Not now', save: 'Save' },
  core: {
    icons: { delete: 'Delete' },
    retry: 'Try again',
  },
  navixAI: {
    navixAI: 'Navix AI',
    backOnline: 'The assistant is back.',
    chooseAgent: 'Change agent: {name}',
    searchAgents: 'Search for an agent',
    noAgents: 'No agent has this name.',
    closeNavixAI: 'Close the assistant',
    fullScreenNavixAI: 'Full screen',
    leaveFullScreen: 'Exit full screen',
    suggestions: 'Suggestions',
    retrySendingMessage: 'Send message again',
    errors: { badRequest: 'Your message couldn’t be sent.' },
    disclaimerText: 'The assistant can make mistakes. Check important information.',
    learnMore: 'Learn more',
    closeSplitScreen: 'Close split screen',
    newestAnswer: 'Newest answer',
    noAnswerYet: 'The next answer will be here.',
  },
});

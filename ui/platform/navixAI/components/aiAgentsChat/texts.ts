/*
 * Registers the chat's English texts through addTexts and exports what that returns.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * The nesting matters: views ask for a text by its dotted path, so retry under core corresponds to
 * localize('core.retry'). Whoever renames or moves a key has to change the places that look it up
 * too. The tags under feedback are grouped by whether the user's verdict is positive or negative.
 */
export const texts = addTexts({
  core: { retry: 'Try again', searchOrAskAnything: 'Ask anything' },
  navixAI: {
    answerDelayed: 'The service can’t be reached right now. The answer will continue by itself.',
    answerFirst: 'Answer above to continue',
    clearingChatHistory: 'Deleting the conversation…',
    loading: 'Loading the conversation',
    working: 'The assistant is working',
    loadPreviousConversation: 'Show earlier messages',
    loadingPreviousConversation: 'Loading earlier messages…',
    expandSplitScreen: 'Expand split screen',
    collapseSplitScreen: 'Collapse split screen',
    errors: {
      internalServer: 'Something went wrong. Try again later.',
      noAgents: 'There is no assistant for you yet.',
    },
  },
  time: {
    feedback: {
      positiveTags: {
        savedTime: 'Saved me time',
        resolvedIssue: 'Solved my problem',
        learnedSomething: 'I learned something',
        completedTask: 'Got a task done',
        easy: 'Was easy',
      },
      negativeTags: {
        tookLong: 'Took too long',
        unresolved: 'Didn’t solve my problem',
        misunderstood: 'Misunderstood me',
        incomplete: 'Something is missing',
        difficult: 'Was difficult',
      },
    },
  },
});

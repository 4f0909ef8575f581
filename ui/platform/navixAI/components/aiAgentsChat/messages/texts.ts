/*
 * Registers the English texts for the list of messages. `core.retry` and `navixAI.blockFailed` are
 * also registered with the markdown texts, so a new wording belongs in both places. `{firstName}`
 * is a placeholder and must keep its name when the sentence changes.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    retry: 'Try again',
    ai: { errorRenderingDisplay: 'This answer can’t be shown.' },
    aiAgentFile: { fileUploaded: 'Files of this message' },
    aiAgentsChatHistoryUnavailable:
      'Your earlier messages can’t be shown right now. You can still ask questions.',
  },
  navixAI: {
    blockFailed: 'This part of the answer can’t be shown.',
    sources: 'Sources',
    user: 'You',
    chatbot: 'Assistant',
    userMessage: 'Your message',
    chatbotMessage: 'Answer',
    notSent: 'Not sent',
    working: 'The assistant is working',
    messages: 'Conversation',
    welcome: {
      messageWithName: 'Hello {firstName}, what would you like to know?',
    },
  },
});

/*
 * Holds the English texts of the assistant's panel, section and toast, and registers them with
 * `addTexts` when the module loads. Components import it for that effect alone and then look texts
 * up by their path, so `navixAI.errors.badRequest` finds the nested entry. Renaming a key means
 * changing those paths too.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * Names in braces are filled in at display: `(page {page})` becomes "(page 1)". The panel's tests
 * find buttons and messages by these words, so a changed wording can break them.
 */
export const texts = addTexts({
  core: { search: 'Search', source: 'Source' },
  navixAI: {
    panelTitle: 'Ask the documentation',
    sectionTitle: 'Ask Navix AI',
    productHelpDocumentation: 'Product help',
    companyDocuments: 'Company documents',
    aboutNavixAi: 'About these answers',
    infoModalContent:
      'Navix AI answers from the source that you choose. It can make mistakes, so check important information in the documents below the answer.',
    searchPlaceholder: 'Ask a question',
    searchAriaLabel: 'Ask a question. Source: {searchSource}',
    emptyStateTitle: 'What would you like to know?',
    suggestionMessage: 'Ask a full question, and say what it’s about.',
    resultRemark: 'Written by AI from the documents below. Check important information.',
    resultSuggestionTitle: 'Not what you were looking for?',
    pageNumber: '(page {page})',
    expandSource: 'Source: show documents',
    collapseSource: 'Source: hide documents',
    working: 'The assistant is working',
    panelNotLoaded: 'The panel couldn’t be loaded. Check your connection, then try again.',
    postQuestionErrorMessage: 'Your question couldn’t be sent. Try again.',
    errors: {
      badRequest: 'Your message couldn’t be sent.',
      internalServer: 'Something went wrong. Try again later.',
    },
    feedback: {
      successMessage: 'Thank you for your feedback.',
      errorMessage: 'Your feedback couldn’t be sent. Try again.',
    },
    uploadErrorToastTitle: 'A company document can’t be read',
    uploadErrorToastDescription: 'Navix AI can’t answer from it.',
    verifyDocuments: 'Check documents',
  },
});

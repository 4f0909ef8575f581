import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { search: 'Search', source: 'Source' },
  navixAI: {
    panelTitle: 'Ask the documentation',
    sectionTitle: 'Ask Navix AI',
    productHelpDocumentation: 'Help texts',
    companyDocuments: 'Company documents',
    aboutNavixAi: 'About these answers',
    infoModalContent:
      'Navix AI reads the source that you choose, and answers from what stands there. It can be wrong. Check what matters in the documents below the answer.',
    searchPlaceholder: 'Ask a question',
    searchAriaLabel: 'Ask a question. Source: {searchSource}',
    emptyStateTitle: 'What would you like to know?',
    suggestionMessage: 'Ask in a whole sentence, and name what it is about.',
    resultRemark: 'Written by AI from the documents below. Check what matters.',
    resultSuggestionTitle: 'Not what you were looking for?',
    pageNumber: '(page {page})',
    expandSource: 'Source: show documents',
    collapseSource: 'Source: hide documents',
    working: 'The assistant is working',
    panelNotLoaded: 'The panel couldn’t be loaded. Check your connection.',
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
    uploadErrorToastDescription: 'Navix AI can’t answer from it. Upload it again.',
    verifyDocuments: 'Check documents',
  },
});

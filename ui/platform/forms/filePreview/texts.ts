/*
 * Passes the English texts for showing a document, its failures and its download to `addTexts`,
 * and exports the result.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { close: 'Close' },
  core: {
    documentPreviewError: 'This can’t be shown.',
    download: 'Download',
    noDataToDisplay: 'No data to display',
    passwordProtectedError: 'This document is protected with a password. Download it to open it.',
  },
  employee: { documentPreview: 'Document' },
});

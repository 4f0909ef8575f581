/*
 * Registers the English texts of the form for document details, for one document as well as for
 * several at once. The groups and names form the dotted keys under which texts are looked up, so
 * "file" in "core" is read as "core.file".
 */
import { addTexts } from '../../../../../core/i18n/addTexts';

/**
 * A number in braces marks a place that is filled in later, so a translation has to keep it,
 * though it may move within the sentence.
 */
export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: {
    allAccounts: 'Everyone',
    applyDataRetention: 'Delete after the retention period',
    applyDataRetentionTooltip: 'The document is deleted once the company no longer has to keep it.',
    canBeDownloadedByAccounts: 'Who can download it',
    category: 'Category',
    changeDocumentsText:
      'What you enter here changes all {0} documents. Fields that you leave empty stay as they are.',
    changeSelectedDocumentUploads: 'Change several documents',
    description: 'Description',
    directory: 'Folder',
    displayName: 'Name',
    documentAttributes: {
      documentTypes: 'document types',
      filterNotSupportedWithLink: 'Who can download a document is set with the {0}.',
    },
    documentInformation: 'About this document',
    documentNotLoaded: 'The document couldn’t be loaded',
    documentType: 'Type',
    extraInfoN: 'Additional information {0}',
    file: 'File',
    fileDate: 'Date',
    filterNotSupported: 'Who can download a document is set with its type.',
    upload: 'Upload',
    uploadFile: 'Upload file',
  },
  reports: { customFilter: 'Custom filter' },
});

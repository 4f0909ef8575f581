import { addTexts } from '../../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: {
    allAccounts: 'Everyone',
    applyDataRetention: 'Delete it when its time is over',
    applyDataRetentionTooltip:
      'Documents with this mark are deleted once the company no longer has to keep them.',
    canBeDownloadedByAccounts: 'Who can download it',
    category: 'Category',
    changeDocumentsText:
      'What you fill in here goes to all {0} documents. What you leave empty stays as it is in each.',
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

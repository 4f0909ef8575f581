import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    icons: { send: 'Send' },
    uploadDocuments: 'Attach files',
    UPLOAD_DOCUMENT: 'Attach a file',
    attachedFiles: 'Attached files',
    remove: 'Remove',
    chatInput: {
      dictate: 'Dictate',
      noMicrophone:
        'The microphone can’t be used. Check whether this page may use it, or type your message.',
      removeFile: 'Remove {name}',
      moreFiles: 'Show {0} more files',
    },
    aiAgentFile: {
      sizeLabel: 'Size unknown',
      typeLabel: 'File',
      uploadedFileAriaLabel: 'Attached file',
      uploadFailed: 'This file couldn’t be uploaded',
    },
    aiAgentFileUploading: 'Files on their way: {fileCount}',
    aiAgentFileUploaded: 'Attached files: {fileCount}',
  },
  navixAI: {
    opensInNewWindow: 'opens in a new window',
    suggestedAction: 'Suggested:',
  },
});

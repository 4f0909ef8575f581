/*
 * Registers the default English labels for the chat input and its attached files.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Text in braces is a placeholder, either named, as in {name} and {fileCount}, or numbered, as in
 * {0}. A translation has to keep it unchanged, since the value is filled in by that key.
 */
export const texts = addTexts({
  core: {
    icons: { send: 'Send' },
    uploadDocuments: 'Attach files',
    UPLOAD_DOCUMENT: 'Attach file',
    attachedFiles: 'Attached files',
    remove: 'Remove',
    chatInput: {
      dictate: 'Dictate',
      noMicrophone:
        'The microphone can’t be used. Allow this page to use it, or type your message.',
      removeFile: 'Remove {name}',
      moreFiles: 'Show {0} more files',
    },
    aiAgentFile: {
      sizeLabel: 'Size unknown',
      typeLabel: 'File',
      uploadedFileAriaLabel: 'Attached file',
      uploadFailed: 'This file couldn’t be uploaded',
    },
    aiAgentFileUploading: 'Uploading files: {fileCount}',
    aiAgentFileUploaded: 'Attached files: {fileCount}',
  },
  navixAI: {
    opensInNewWindow: 'opens in a new window',
    suggestedAction: 'Suggested:',
  },
});

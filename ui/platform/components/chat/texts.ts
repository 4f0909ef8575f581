import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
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

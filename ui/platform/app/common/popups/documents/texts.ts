/*
 * Registers the English texts for lists of documents and for uploading to and deleting from them.
 * Modules that look these texts up import this one for its side effect.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * In "invalidFileExtension" the place {0} takes the file's name, and in "deleteValueConfirmation"
 * the document's display name.
 */
export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: {
    attach: 'Attach',
    deletionSuccessfull: 'The document was deleted.',
    deleteValueConfirmation: '{0} will be deleted for everyone who can see it.',
    documentsNotLoaded: 'The documents couldn’t be loaded',
    file: 'File',
    fileDeletionInProgress: 'Deleting the document…',
    invalidFileExtension: '{0} can’t be uploaded: files of this type aren’t accepted.',
    maxNumFilesAllowed: 'You can upload up to {0} files at once.',
    numFilesUploaded: 'Only {0} files can be uploaded at once, so the others were left out.',
    othersUploaded: 'The other files were uploaded.',
    supportingDocuments: 'Supporting documents',
    titleOfDeleteDocumentPopup: 'Delete document',
    uploading: 'Uploading…',
    uploadSuccessfull: 'The files were uploaded.',
  },
});

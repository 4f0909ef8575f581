/*
 * Hands the English wording of the picture editor and its buttons to `addTexts` as soon as the
 * module is imported, and exports the result for code that needs these texts.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    remove: 'Remove',
    processing: 'Processing…',
    userPicturePreview: {
      editPhoto: 'Edit photo',
      uploadNew: 'Upload new',
      photo: 'The photo to crop',
      cropArea:
        'Part of the photo that is shown. Arrow keys move it, plus and minus change its size.',
      cantBeShown: 'This photo can’t be edited. Upload it again, or use another one.',
      notSaved: 'Your change wasn’t saved. Try again.',
    },
  },
  actions: { cancel: 'Cancel', save: 'Save' },
});

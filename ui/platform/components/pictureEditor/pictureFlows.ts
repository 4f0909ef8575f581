import { useEffect, useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import type { PictureOperations, PictureOrigin } from './pictureOrigin';
import type { PictureCropper } from './startCropper';

/* The steps in which the editor loads and stores a picture by the callbacks in its props. Each hook
   returns a function that stores the callback's result in the editor, and rejects if a step fails. */

type StorePicture = (picture: PictureOrigin) => void;

/** Loads a picture into the editor. Resolves with false if another picture has been requested since. */
export function usePictureOriginLoadFlow(
  { onGetPictureOrigin, onUpdatePictureOriginUrl }: PictureOperations,
  store: StorePicture,
) {
  const [newest] = useState(newestOnly);
  useEffect(() => newest.cancel, [newest]);
  return async (asked: string | null, known = asked) => {
    const found = await newest(onGetPictureOrigin(asked));
    if (!found) return false;
    store(found.answer);
    const { pictureOriginUrl = null } = found.answer;
    if (pictureOriginUrl !== known) onUpdatePictureOriginUrl?.(pictureOriginUrl);
    return true;
  };
}

export function usePictureUploadFlow(
  { onUploadPicture, onUpdatePictures }: PictureOperations,
  load: ReturnType<typeof usePictureOriginLoadFlow>,
) {
  return async (file: File, known: string | null) => {
    await onUploadPicture(file);
    try {
      return await load(null, known);
    } finally {
      onUpdatePictures?.();
    }
  };
}

export function usePictureDeleteFlow(
  { onDeletePicture, onUpdatePictureOriginUrl, onUpdatePictures }: PictureOperations,
  store: StorePicture,
) {
  return async () => {
    await onDeletePicture();
    store({});
    onUpdatePictureOriginUrl?.(null);
    onUpdatePictures?.();
  };
}

export function usePictureMetaSaveFlow(
  { onSavePictureMeta, onUpdatePictureOriginUrl, onUpdatePictures }: PictureOperations,
  store: StorePicture,
) {
  return async (picture: PictureOrigin, cropper: PictureCropper | null, known: string | null) => {
    const saved = await onSavePictureMeta(picture.pictureMetaUrl, cropper?.getCrop());
    const { pictureMeta, pictureOriginUrl = null } = saved;
    store({ ...picture, pictureMeta });
    if (pictureOriginUrl !== known) onUpdatePictureOriginUrl?.(pictureOriginUrl);
    onUpdatePictures?.();
  };
}

import type {
  PictureMeta,
  PictureOrigin,
} from '../../../ui/platform/components/pictureEditor/pictureOrigin';
import { BASE_URL } from '../../../ui/platform/core/http/serviceAddress';
import { holds } from './holds';
import { quietService, read, TOLD_IN_FORM } from './siteService';

const PHOTO = '/ui/my-profile/personal/photo';
/** How long the upload of a photo may take, in ms. */
const UPLOAD_TIMEOUT = 600_000;

/** The user's photo as it was uploaded. */
export const loadPhoto = () => read<PictureOrigin>(PHOTO, { pictureOriginUrl: null });

export async function uploadPhoto(photo: File) {
  // Reads the old photo's address. If the response is lost, a new address shows that the upload worked.
  const old = await loadPhoto().catch(() => undefined);
  return quietService.confirm<PictureOrigin>(
    quietService.makeRequest(
      { type: 'POST', url: BASE_URL + PHOTO, data: photo, contentType: photo.type },
      { ...TOLD_IN_FORM, answerTimeout: UPLOAD_TIMEOUT },
    ),
    {
      sample: { pictureOriginUrl: '' },
      readAnew: loadPhoto,
      isSaved: ({ pictureOriginUrl: address }) =>
        Boolean(old && address && address !== old.pictureOriginUrl),
    },
  );
}

export const removePhoto = () =>
  quietService.confirm<PictureOrigin & { success?: boolean }>(
    quietService.delete(PHOTO, undefined, undefined, TOLD_IN_FORM),
    {
      sample: { success: true },
      readAnew: loadPhoto,
      isSaved: ({ pictureOriginUrl }) => !pictureOriginUrl,
    },
  );

/** Saves how the photo is cropped, unless the photo has been removed. */
export async function savePhotoCrop(address?: string | null, crop?: PictureMeta) {
  if (!address || !crop) return {};
  return quietService.confirm<PictureOrigin>(
    quietService.put(address, crop, undefined, TOLD_IN_FORM),
    {
      sample: { pictureMeta: {} },
      readAnew: loadPhoto,
      isSaved: ({ pictureMeta }) => holds(pictureMeta ?? {}, crop),
    },
  );
}

import { toDataAddress } from '../dom/toDataAddress';
import { sendRequest } from '../http/transport';
import { StorageService } from '../storage/StorageService';
import { DEVICE_KEYS } from '../user/UserConfig';

type Id = string | number;

/** How often the picture of each key has changed, so that a slow request doesn't overwrite a newer one. */
const changes = new Map<string, number>();

function beginChange(key: string) {
  const change = (changes.get(key) ?? 0) + 1;
  changes.set(key, change);
  return () => changes.get(key) === change;
}

/** Keeps pictures on the device as data addresses, for the time without a network. */
export const ImageCacheService = {
  /** Loads a picture and stores it. When loading fails, the older picture stays. Never rejects. */
  async saveImage(address: string, key: string) {
    const isNewest = beginChange(key);
    try {
      const request = sendRequest<Blob>({ url: address, responseType: 'blob' });
      const image = await toDataAddress((await request.promise).data);
      if (isNewest()) await StorageService.setAsync(key, image);
    } catch (error) {
      console.warn('The picture could not be kept on the device', error);
    }
  },

  getImage: (key: string) => StorageService.getAsync<string>(key),

  saveUserPic: (address: string, id: Id) =>
    ImageCacheService.saveImage(address, DEVICE_KEYS.USER_PICTURE + id),

  getUserPic: (id: Id) => ImageCacheService.getImage(DEVICE_KEYS.USER_PICTURE + id),

  removeUserPicture(id: Id) {
    const key = DEVICE_KEYS.USER_PICTURE + id;
    beginChange(key);
    return StorageService.removeAsync(key);
  },

  saveCompanyLogo: (address: string, id: Id) =>
    ImageCacheService.saveImage(address, DEVICE_KEYS.LOGO + id),

  getCompanyLogo: (id: Id) => ImageCacheService.getImage(DEVICE_KEYS.LOGO + id),
};

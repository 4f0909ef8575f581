import { StorageService } from '../../core/storage/StorageService';
import { DEVICE_KEYS } from '../../core/user/UserConfig';
import { getAppSettings } from './settings';

/** Tells the shell, which asks the user to rate the app, where that is done. */
export function writeAppReviewSettings() {
  const { appStoreId, androidStoreAddress } = getAppSettings();
  return StorageService.setAsync(DEVICE_KEYS.APP_REVIEW_SETTINGS, {
    appReviewDialogMode: 'prod',
    settings: {
      displayAppName: 'Worvio',
      storeAppURL: { ios: appStoreId, android: androidStoreAddress },
    },
  });
}

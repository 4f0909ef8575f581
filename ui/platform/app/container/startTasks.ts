import { ThemeService } from '../../components/theming/ThemeService';
import { HybridLocaleService } from '../../core/device/HybridLocaleService';
import { StorageService } from '../../core/storage/StorageService';
import { DEVICE_KEYS } from '../../core/user/UserConfig';
import { OPEN_LINK, UniversalLinksService } from './links/UniversalLinksService';
import { NfcBridge } from './NfcBridge';
import { RegionsStore } from './region/RegionsStore';
import { reportFailure } from './reportFailure';
import { getAppSettings } from './settings';

/** How long the app waits for the link with which it was opened, in ms. */
const LINK_WAIT = 3000;
/** How long the phone app's splash screen is visible at least, in ms. */
const SPLASH_TIME = 1000;

/**
 * Prepares what the screens and the company's site rely on. None of these tasks can block the start. Resolves
 * with whether the app was opened with a link, which then decides about the next page.
 */
export async function runStartTasks() {
  const preparations = [
    () => RegionsStore.storeMobileRegions(),
    writeAppReviewSettings,
    () => NfcBridge.processBridgeNFCRequest(),
    () => HybridLocaleService.updateHybridLocale(),
    () => ThemeService.initOffline(),
  ].map(async (prepare) => prepare());
  for (const preparation of preparations) preparation.catch(reportFailure);

  const [isLinkSeen] = await Promise.all([
    waitForLink(),
    Promise.race([Promise.allSettled(preparations), wait(LINK_WAIT)]),
    wait(SPLASH_TIME),
  ]);
  return isLinkSeen;
}

function waitForLink() {
  return new Promise<boolean>((resolve) => {
    const finish = (isSeen: boolean) => {
      UniversalLinksService.unsubscribe(OPEN_LINK, handleLink);
      resolve(isSeen);
    };
    const handleLink = () => finish(true);
    UniversalLinksService.subscribe(OPEN_LINK, handleLink);
    setTimeout(finish, LINK_WAIT, false);
  });
}

function wait(duration: number) {
  return new Promise((resolve) => {
    setTimeout(resolve, duration);
  });
}

/** Stores where users can rate the app. The app's native part reads this to ask for a rating. */
function writeAppReviewSettings() {
  const { appStoreId, androidStoreAddress } = getAppSettings();
  return StorageService.setAsync(DEVICE_KEYS.APP_REVIEW_SETTINGS, {
    appReviewDialogMode: 'prod',
    settings: {
      displayAppName: 'Worvio',
      storeAppURL: { ios: appStoreId, android: androidStoreAddress },
    },
  });
}

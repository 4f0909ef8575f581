import { ThemeService } from '../../components/theming/ThemeService';
import { HybridLocaleService } from '../../core/device/HybridLocaleService';
import { StorageService } from '../../core/storage/StorageService';
import { DEVICE_KEYS } from '../../core/user/UserConfig';
import { OPEN_LINK, UniversalLinksService } from './links/UniversalLinksService';
import { NfcBridge } from './NfcBridge';
import { RegionsStore } from './region/RegionsStore';
import { reportFailure } from './reportFailure';
import { getAppSettings } from './settings';

/** How long a link that the app was opened for may take to arrive, in ms. */
const LINK_WAIT = 3000;
/** The shell's splash screen stays at least so long, in ms. */
const SPLASH_TIME = 1000;

/**
 * Prepares what the screens and the company's site rely on. Nothing in it can hold up the start.
 * Fulfils with whether the app was opened for a link, which then takes the web view along.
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

/** Tells the shell, which asks the user to rate the app, where that is done. */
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

import {
  $theme,
  changeTheme,
  type ServerThemeRecord,
  type ThemeObject,
  ThemeTransform,
  User,
} from '@tovu/runtime';
import { LEGACY_PAGE_EVENTS, LegacyPageEvents } from '../../core/events/LegacyPageEvents';
import { Device } from '../../core/shell/Device';
import { StorageService } from '../../core/storage/StorageService';
import { hasNewLook } from '../../core/user/companyLook';
import { ThemeSettingsReader } from '../../runtime/theme/ThemeSettingsReader';
import { enableMaximumTheming } from './pageTheme';

const THEME = 'THEME';
const PREVIEW = 'THEME_PREVIEW';

/** Asks the user before a theme's preview opens. `open` takes whether to skip the question from now on. */
type PreviewModalOpener = (open: (isNotAskedAgain: boolean) => void) => void;

/** Loads, previews and stores the company's theme. Components follow it through the theme store. */
export class ThemeServiceClass {
  private openPreviewModal?: PreviewModalOpener;
  /** Opens the user's first screen in a new window. The online client replaces this function. */
  openFirstScreen = openPageAgain;

  init(): Promise<ThemeObject> {
    LegacyPageEvents.subscribe(LEGACY_PAGE_EVENTS.THEME_UPDATED, () => location.reload());
    LegacyPageEvents.subscribe(LEGACY_PAGE_EVENTS.THEME_PREVIEW, this.askForPreview);
    return this.loadTheme();
  }

  /** For the phone app's own pages: loads the theme that the company's site has stored. */
  initOffline() {
    return this.loadThemeFromStorage(false);
  }

  async loadTheme() {
    if (!(await this.loadThemeFromStorage(true))) {
      const theme = enableMaximumTheming({ ...ThemeSettingsReader.get() });
      changeTheme(theme);
      if (Device.hybrid) await this.storeTheme(theme);
    }
    return $theme.get();
  }

  async loadThemeFromStorage(isPreview: boolean) {
    const key = this.getStorageKey(isPreview ? PREVIEW : THEME);
    const theme = await StorageService.getAsync<ThemeObject>(key);
    if (theme) {
      changeTheme(theme);
      document.documentElement.setAttribute('data-theme-settings', JSON.stringify(theme));
    }
    if (isPreview) await StorageService.removeAsync(key);
    return theme;
  }

  saveTheme(record: ServerThemeRecord) {
    changeTheme(ThemeTransform.transform(record));
  }

  storeTheme(theme: ThemeObject, isPreview = false) {
    return StorageService.setAsync(this.getStorageKey(isPreview ? PREVIEW : THEME), theme);
  }

  /** Sets whether the page's background may have the theme's colours. */
  setColorMode(isBackgroundModeAllowed: boolean) {
    changeTheme({ ...$theme.get(), isBackgroundModeAllowed });
  }

  registerPreviewModal(opener: PreviewModalOpener) {
    this.openPreviewModal = opener;
  }

  loadPreviewTheme(record: ServerThemeRecord) {
    const theme = ThemeTransform.transform({ ...record, isMaximumThemingEnabled: true });
    return this.storeTheme(theme, true);
  }

  /** Opens a window that uses the stored preview. The current window keeps its theme. */
  async openThemePreview(record: ServerThemeRecord) {
    await this.loadPreviewTheme(record);
    if (hasNewLook()) this.openFirstScreen();
    else openPageAgain();
  }

  getStorageKey(prefix = THEME) {
    return `${prefix}_${getUserId()}`;
  }

  private askForPreview = (record: ServerThemeRecord) => {
    const key = `theme_preview_modal_dont_show:${getUserId()}`;
    if (sessionStorage.getItem(key) === 'true') return this.openThemePreview(record);
    return this.openPreviewModal?.((isNotAskedAgain) => {
      sessionStorage.setItem(key, JSON.stringify(isNotAskedAgain));
      this.openThemePreview(record);
    });
  };
}

function openPageAgain() {
  window.open(location.href, '_blank');
}

/** The user's id. It is called `userId` if only the phone has stored the user's data. */
function getUserId() {
  return User.account_id ?? User.userId;
}

export const ThemeService = new ThemeServiceClass();

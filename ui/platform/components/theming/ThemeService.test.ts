/*
 * Checks the theme service against real browser storage and the shared theme store. The setup
 * empties the storages and the page's theme attribute, so that a preview left by one test can't be
 * loaded by the next. Pages and dialogs are replaced by mocks.
 */
import { $theme, ThemeTransform, User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { LegacyPageEvents } from '../../core/events/LegacyPageEvents';
import { StorageService } from '../../core/storage/StorageService';
import { ThemeServiceClass } from './ThemeService';

const blue = ThemeTransform.transform({ id: 22, name: 'Blue', brand_color: '#1d4ed8' });

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  document.documentElement.removeAttribute('data-theme-settings');
  // Without an account id the service falls back to `userId`, which makes the preview's key
  // `THEME_PREVIEW_7`.
  User.set({ account_id: null, userId: 7 });
});

test('a theme waiting to be previewed is shown once', async () => {
  const service = new ThemeServiceClass();
  await service.storeTheme(blue, true);
  expect(await StorageService.getAsync('THEME_PREVIEW_7')).toEqual(blue);
  expect((await service.loadTheme()).__themeName).toBe('Blue');
  expect(await StorageService.getAsync('THEME_PREVIEW_7')).toBeFalsy();

  // The first load also wrote the preview to this attribute, so emptying the storage isn't enough
  // to forget it.
  document.documentElement.removeAttribute('data-theme-settings');
  expect((await new ThemeServiceClass().loadTheme()).__themeName).not.toBe('Blue');
});

test('the background mode changes a copy of the theme', () => {
  const before = $theme.get();
  new ThemeServiceClass().setColorMode(true);
  expect($theme.get()).toEqual({ ...before, isBackgroundModeAllowed: true });
  expect(before.isBackgroundModeAllowed).not.toBe(true);
});

test('a preview asks first, unless the user said not to', async () => {
  const service = new ThemeServiceClass();
  // The service must subscribe before the events below are published.
  await service.init();
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  // Answers the question at once with true, which is remembered in the session storage, so the
  // second event opens the window without asking.
  const ask = vi.fn((open: (isNotAskedAgain: boolean) => void) => open(true));
  service.registerPreviewModal(ask);
  LegacyPageEvents.publish('theme_preview', { id: 22, brand_color: '#1d4ed8' });
  await vi.waitFor(() => expect(openWindow).toHaveBeenCalledTimes(1));
  LegacyPageEvents.publish('theme_preview', { id: 22, brand_color: '#1d4ed8' });
  await vi.waitFor(() => expect(openWindow).toHaveBeenCalledTimes(2));
  expect(ask).toHaveBeenCalledTimes(1);
});

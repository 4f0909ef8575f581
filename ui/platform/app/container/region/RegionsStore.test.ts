/*
 * Checks login addresses, the list of regions and the region of the current page. The tests put
 * their regions into the global `appSettings` and create their own stores, because a store reads
 * its list only once. Settings and `localStorage` are cleared after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeShell, pretendDevice } from '../../../core/device/fakeShell';
import { StorageService } from '../../../core/storage/StorageService';
import { createRegions } from '../settings';
import { RegionsStoreClass } from './RegionsStore';

const AUSTRALIA = 'https://au.service.example/ta/Default.login?@rtm=1';

afterEach(() => {
  globalThis.appSettings = undefined;
  localStorage.clear();
});

// A blank or absent name leaves the address as it is, without `isRegionChange`. Otherwise that
// parameter follows "&", since the address has a "?" already.
test.each([
  ['acme', 'acme.login?@rtm=1&isRegionChange=1'],
  [' a/b?c ', 'a%2Fb%3Fc.login?@rtm=1&isRegionChange=1'],
  ['  ', 'Default.login?@rtm=1'],
  [undefined, 'Default.login?@rtm=1'],
])('the login page of "%s"', (name, page) => {
  const address = new RegionsStoreClass().getLoginUrl(AUSTRALIA, name);
  expect(address).toBe(`https://au.service.example/ta/${page}`);
});

test('a shell offers the regions of its brand, and the list that it keeps', async () => {
  const link = { link: 'https://eu.service.example', brands: ['pelkor'] };
  globalThis.appSettings = { regions: { Europe: link, Australia: AUSTRALIA } };
  // Each call uses a new store, so it sees the settings and the stored list of that moment.
  const names = async () => {
    const regions = new RegionsStoreClass();
    await regions.init();
    return Object.keys(regions.getRegions() ?? {});
  };
  // Outside a shell, brands don't matter.
  expect(await names()).toEqual(['Europe', 'Australia']);

  fakeShell('android');
  pretendDevice({ brand: 'other' });
  // Europe is limited to another brand. Australia is a plain address without brands, so it stays.
  expect(await names()).toEqual(['Australia']);
  await new RegionsStoreClass().storeMobileRegions();
  expect(await StorageService.getAsync('mobile-regions')).toEqual({ Australia: AUSTRALIA });
  globalThis.appSettings = { regions: {} };
  // The settings are empty now, so this name can only come from the stored list.
  expect(await names()).toEqual(['Australia']);
  vi.spyOn(console, 'error').mockReturnValueOnce();
  vi.spyOn(StorageService, 'getAsync').mockRejectedValueOnce('locked');
  // When reading fails, the store falls back to the settings, which are empty here, and `init`
  // still resolves.
  expect(await names()).toEqual([]);
});

test('the region of the page', () => {
  const here = `${location.protocol}//${location.host}`;
  globalThis.appSettings = { regions: createRegions(['https://au.service.example', here]) };
  // `init` wasn't called, so the store looks in the settings directly.
  expect(new RegionsStoreClass().getCurrentRegion()).toBe('Europe');
  globalThis.appSettings = { regions: createRegions(['https://au.service.example']) };
  expect(new RegionsStoreClass().getCurrentRegion()).toBe('');
});

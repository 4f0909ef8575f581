/*
 * Drives the region page through its labels, its keyboard and its buttons, and checks what reaches
 * `onNavigate` and the storage. The list of regions comes from a spy, so each test decides what is
 * offered. The network status and `localStorage` are shared by the whole page, so they are set
 * before a test or reset after it. Mounting a second time within a test shows what the page
 * remembers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import startTexts from '../../../../../resources/lang/en-US.json';
import { DeviceConnectionStatus } from '../../../core/connection/DeviceConnectionStatus';
import { fakeShell } from '../../../core/device/fakeShell';
import { addTexts } from '../../../core/i18n/addTexts';
import { StorageService } from '../../../core/storage/StorageService';
import { RegionsPage } from './RegionsPage';
import { RegionsStore } from './RegionsStore';

// The queries below find fields and buttons by their English texts, so these have to be registered
// before the first render.
addTexts(startTexts);

const AUSTRALIA = 'https://au.service.example';
const EUROPE = 'https://eu.service.example';
const regions = {
  Australia: `${AUSTRALIA}/ta/Default.login?@rtm=1`,
  Europe: `${EUROPE}/ta/Default.login?@rtm=1`,
};
const onNavigate = vi.fn();
const getRegions = vi.spyOn(RegionsStore, 'getRegions');

const getField = () => page.getByRole('textbox', { name: 'Company short name' });
const getRegion = (name: string) => page.getByRole('radio', { name });
const getButton = () => page.getByRole('button', { name: 'Continue' });
const mount = (props = {}) => render(<RegionsPage onNavigate={onNavigate} {...props} />);

beforeEach(() => {
  onNavigate.mockReset();
  getRegions.mockReturnValue(regions);
  // The page opens a company's site only when the status is "online", so tests start from there.
  DeviceConnectionStatus.currentStatus = 'online';
});

afterEach(() => {
  DeviceConnectionStatus.currentStatus = 'unknown';
  localStorage.clear();
});

// Blanks around the name are dropped from the address, and characters with a meaning in addresses
// are encoded: "/" becomes "%2F", "?" becomes "%3F" and "#" becomes "%23".
test.each([
  [' acme ', 'acme'],
  ['a/b?c#d', 'a%2Fb%3Fc%23d'],
])('the Enter key opens the home page of "%s"', async (name, piece) => {
  await mount();
  await getField().fill(name);
  await userEvent.keyboard('{Enter}');
  // The name is filled in, but no region is selected, so Enter must do nothing yet.
  expect(onNavigate).not.toHaveBeenCalled();
  await getRegion('Europe').click({ force: true });
  await getField().click();
  await userEvent.keyboard('{Enter}');
  // Comparing the whole list of calls also proves that the page navigated just once. The name is
  // passed on as typed, with its blanks; only the address has the cleaned form.
  expect(onNavigate.mock.calls).toEqual([[`${EUROPE}/ta/${piece}.home?@rtm=1`, name]]);
  const codes = { companyShortName: name, webUrl: EUROPE };
  expect(await StorageService.getAsync('MOBILE_COMPANY_CODES')).toEqual(codes);
});

test('the last choice is there again, and a name of blanks is none', async () => {
  const codes = { companyShortName: 'acme', webUrl: EUROPE };
  await StorageService.setAsync('MOBILE_COMPANY_CODES', codes);
  await mount();
  await expect.element(getRegion('Europe')).toBeChecked();
  await expect.element(getField()).toHaveValue('acme');
  await expect.element(getButton()).toBeEnabled();
  await getField().fill('  ');
  await expect.element(getButton()).toBeDisabled();
  // Enter doesn't depend on the visible button being enabled, so this checks the page's own test
  // for a complete choice.
  await userEvent.keyboard('{Enter}');
  expect(onNavigate).not.toHaveBeenCalled();
});

test('the user’s own site comes first; one that can’t be read selects nothing', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const screen = await mount({ userConfig: { webUrl: `${AUSTRALIA}/ta/x.home` } });
  await expect.element(getRegion('Australia')).toBeChecked();
  await screen.unmount();
  await mount({ userConfig: { webUrl: 'au.service' } });
  await expect.element(getRegion('Australia')).not.toBeChecked();
  // One message for both mounts: the readable address of the first mount reports nothing.
  expect(report.mock.calls.flat()).toEqual(['Mobile Region Context Invalid URL: au.service']);
});

test('without a network it says so, and stays', async () => {
  await StorageService.setAsync('MOBILE_COMPANY_CODES', { companyShortName: 'a', webUrl: EUROPE });
  const screen = await mount({ status: 'pending' });
  await expect.element(page.getByText('The service can’t be reached.')).toBeVisible();

  window.shellBridge = undefined;
  DeviceConnectionStatus.currentStatus = 'offline';
  // Changing `currentStatus` alone doesn't make the page render again, so the callbacks are called
  // as on a real change.
  for (const callback of DeviceConnectionStatus.callbacks) callback('offline', 'online');
  // The status is still "pending", but being offline takes precedence over it.
  await expect.element(page.getByText('You’re offline.')).toBeVisible();
  // The button is enabled, since region and name are there. It's the network status that stops the
  // page from navigating.
  await getButton().click();
  expect(onNavigate).not.toHaveBeenCalled();
  await screen.unmount();
  // Unmounting has to take the page's callback out of the shared list.
  expect(DeviceConnectionStatus.callbacks).toEqual([]);
});

test('the choice stands again when its site hasn’t answered', async () => {
  // Two regions with the same address: the address alone can't tell which of them was chosen.
  getRegions.mockReturnValue({ ...regions, 'Europe too': regions.Europe });
  const screen = await mount();
  await getRegion('Europe too').click({ force: true });
  // Selecting by pointer with an empty name moves the focus to the name, so the next keys are
  // typed there.
  await expect.element(getField()).toHaveFocus();
  await userEvent.keyboard('acme');
  await getButton().click();
  await screen.unmount();
  await mount({ status: 'pending' });
  await expect.element(getRegion('Europe too')).toBeChecked();
});

test('an address of one’s own, and the product that needs no company', async () => {
  getRegions.mockReturnValue({ Own: '', 'Morvane Pro': 'sarnix' });
  const screen = await mount();
  // A locator looks for its element at each use, so this one also finds the field after the second
  // mount.
  const address = page.getByRole('textbox', { name: 'Enter URL' });
  await expect.element(address).toBeDisabled();
  await getRegion('Own').click({ force: true });
  await address.fill(regions.Europe);
  await getField().fill('acme');
  await getButton().click();
  expect(onNavigate.mock.lastCall).toEqual([`${EUROPE}/ta/acme.home?@rtm=1`, 'acme']);

  await screen.unmount();
  await mount({ status: 'pending' });
  await expect.element(address).toHaveValue(regions.Europe);
  await expect.element(getRegion('Own')).toBeChecked();

  await getField().fill('');
  await getRegion('Morvane Pro').click({ force: true });
  await expect.element(getField()).toBeDisabled();
  await getButton().click();
  // Here the region's value is the address itself, and the empty name doesn't hold it up.
  expect(onNavigate.mock.lastCall).toEqual(['sarnix', '']);
});

test('on iPhones the logo is drawn anew', async () => {
  fakeShell('ios');
  const screen = await mount();
  // Reads the inline style, which the page sets only after the image has loaded; hence the
  // polling.
  const logo = () => screen.container.querySelector<HTMLElement>('[data-fix-image]');
  await expect.poll(() => logo()?.style.backgroundImage).toMatch(/^url\("data:image/);
});

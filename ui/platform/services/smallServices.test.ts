/*
 * Tests three small services and the error texts of `DataService` against faked responses. Each
 * test installs a fake service, runs the real calls, then checks the returned values, the error
 * texts or the requests that the fake recorded. The order inside a test matters, because the
 * services keep state between calls.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../core/http/fakeService';
import { messagePort } from '../core/http/messagePort';
import { DataService, EXPLAINED_IN_PLACE } from './DataService';
import { MapCredentialsService } from './MapCredentialsService';
import { PreferencesService } from './PreferencesService';

afterEach(() => vi.restoreAllMocks());

test('the keys for maps are asked for until there are some, without a word', async () => {
  const dialogs = [vi.spyOn(messagePort, 'warning'), vi.spyOn(messagePort, 'error')];
  // The failures have to come first: once a call succeeds, later ones send no request, so an error
  // could no longer reach the service.
  for (const status of [500, 502]) {
    fakeService(() => Response.json({}, { status }));
    await expect(MapCredentialsService.getMapClientId()).rejects.toBeTruthy();
  }
  for (const dialog of dialogs) expect(dialog).not.toHaveBeenCalled();
  const requests = fakeService(() => Response.json({ map_browser_key: 'key', map_region: 'eu' }));
  const credentials = { serverKey: 'key', clientId: undefined };
  expect(await MapCredentialsService.getMapClientId()).toEqual(credentials);
  expect(await MapCredentialsService.getMapClientId()).toEqual(credentials);
  // Two successful calls share one request, so the credentials are kept, while the earlier
  // failures were not.
  expect(requests).toHaveLength(1);
});

test('a report that gives no answer speaks of no save; a saved view does', async () => {
  fakeService(() => new Response('', { status: 504 }));
  const post = (path: string) =>
    new DataService()
      .post(path, {}, undefined, EXPLAINED_IN_PLACE)
      .catch(({ response }) => response);
  const questions = ['/execution', '/chart/execution', '/settings/5/chart/fields', '/selectors'];
  // These paths only ask for data, so their error text must not mention saving; `/settings` alone
  // stores a view.
  for (const path of questions) {
    expect(await post(`/ui/reports/people${path}`)).toMatch(/^The service can’t be reached/);
  }
  expect(await post('/ui/reports/people/settings')).toContain('may or may not be saved');
});

test('a switch is turned over here and on the service', async () => {
  User.set({ account_id: 7, preferences: [{ name: 'COMPACT', value: true }] });
  const requests = fakeService(() => Response.json({}));
  const preferences = new PreferencesService();
  // COMPACT starts as true, so the two calls send false, then true, which shows that the first
  // call also changed the local value. UNKNOWN isn't among the preferences, and its body has no
  // `value`.
  for (const preferenceName of ['COMPACT', 'COMPACT', 'UNKNOWN']) {
    await preferences.togglePreference({ preferenceName });
  }
  expect(requests[0]?.url).toContain('/ui/accounts/7/preferences');
  expect(await Promise.all(requests.map((request) => request.json()))).toEqual([
    { name: 'COMPACT', value: false },
    { name: 'COMPACT', value: true },
    { name: 'UNKNOWN' },
  ]);
  fakeService(() => Response.json({ errors: [{ message: 'No' }] }, { status: 400 }));
  const failing = preferences.togglePreference({ preferenceName: 'COMPACT' });
  await expect(failing).rejects.toMatchObject({ errors: [{ message: 'No' }] });
});

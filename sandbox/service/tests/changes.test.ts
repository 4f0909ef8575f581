/*
 * Plays two tabs that save the same data, each knowing only the state it had loaded. Every change
 * is sent with the values the tab knew, in _known, and the service compares these with what is
 * stored to merge the change or refuse it with status 409.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

interface Field {
  name: string;
  value: object;
  children?: Field[];
}

const PROFILE = '/ui/my-profile/personal';
/**
 * Groups are opened up at any depth, so only fields without children remain. Field names must
 * differ across groups, or the later would replace the earlier in the profile.
 */
const listFields = ({ children = [] }: Partial<Field>): Field[] =>
  children.flatMap((child) => (child.children ? listFields(child) : child));
const readProfile = async (browser: TestBrowser) =>
  Object.fromEntries(
    listFields(await browser.get(PROFILE)).map(({ name, value }) => [name, value]),
  );

test('two tabs change one record; of the same field, the second is told first', async () => {
  const browser = await TestBrowser.signIn();
  const old = await readProfile(browser);
  // Only the known values of the changed fields are sent. By default they are the ones first
  // loaded, as in a tab that was never refreshed.
  const save = (changes: Record<string, unknown>, known = old) => {
    const _known = Object.fromEntries(Object.keys(changes).map((name) => [name, known[name]]));
    return browser.call('PUT', PROFILE, { ...changes, _known });
  };
  const address = { ...old.address, address_line_1: '5 Harbor Road' };
  const home_phone = { code: 31, number: '20 555 0199', primary: false };
  const cell_phone = { code: 31, number: '20 555 0177', primary: false };
  await save({ address, phones: { ...old.phones, home_phone } });
  // This tab doesn't know of the new home phone, yet both phones are kept, since each save changed
  // a different one.
  expect((await save({ last_name: 'Lee', phones: { ...old.phones, cell_phone } })).status).toBe(
    200,
  );
  const stored = await readProfile(browser);
  expect(stored).toMatchObject({ address, last_name: 'Lee', phones: { home_phone, cell_phone } });

  const other = { ...old.address, zip: '11101' };
  // The first name is free to change, but the conflict over the address holds back the whole
  // request.
  const { status, body } = await save({ address: other, first_name: 'Amy' });
  expect([status, body.user_messages[0].text]).toEqual([
    409,
    'Home address: Someone has changed this since you opened it. Save again to replace it with yours.',
  ]);
  expect(await readProfile(browser)).toEqual(stored);
  // The stored address can be saved again: clients repeat requests that got no response.
  expect((await save({ address })).status).toBe(200);
  // Saving again with the values now stored as the known ones replaces the other tab's address.
  expect((await save({ address: other }, stored)).status).toBe(200);
  expect((await readProfile(browser)).address).toEqual(other);
});

test('of two phones that two tabs prefer, the newer choice holds', async () => {
  const browser = await TestBrowser.signIn();
  const { phones: old } = await readProfile(browser);
  const prefer = (chosen: string) =>
    Object.fromEntries(
      Object.entries(old ?? {}).map(([name, phone]) => [
        name,
        { ...phone, primary: name === chosen },
      ]),
    );
  // Both saves start from the same old phones, so the second knows nothing of the first. Still
  // only one phone may end up preferred.
  for (const chosen of ['home_phone', 'cell_phone']) {
    await browser.call('PUT', PROFILE, { phones: prefer(chosen), _known: { phones: old } });
  }
  expect((await readProfile(browser)).phones).toEqual(prefer('cell_phone'));
});

test('charts that two tabs add or take away are all heard of, and a reset forgets them', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/overview/charts';
  const save = async (charts: object[], known: object[]) => {
    const answer = await browser.call('PUT', path, { charts, _known: { charts: known } });
    return answer.body.charts ?? answer.status;
  };
  const create = (id: string) => ({ id, title: id });
  const [a, b, c] = [create('a'), create('b'), create('c')];
  expect(await save([a, b], [])).toEqual([a, b]);
  // A tab that knew no charts adds its own without removing the others, and the new one goes
  // first.
  expect(await save([c], [])).toEqual([c, a, b]);
  // Here "a" was known and is no longer sent, so it is removed.
  expect(await save([c, b], [c, a, b])).toEqual([c, b]);
  // "a" is sent unchanged but was removed meanwhile, so it stays away, while the new title of "c"
  // is taken over.
  expect(await save([a, b, { ...c, title: 'C' }], [a, b, c])).toEqual([b, { ...c, title: 'C' }]);
  // The title known here is no longer the stored one, so a second change to it is refused.
  expect(await save([{ ...c, title: 'D' }], [c])).toBe(409);
  await callSandbox('POST', 'reset');
  expect(await browser.get(path)).toEqual({ charts: [] });
});

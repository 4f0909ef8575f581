/*
 * Sends requests as signed-in users to a running sandbox and checks the answers of its smaller
 * data services: lookups, pay periods, the personal profile, documents, announcements,
 * preferences, addresses and assignments. Many tests save something and read it again, and several
 * repeat a request as another account to see where the rights end. The data is reset before each
 * test, so the counts and ids expected here are those of the initial data plus what the test
 * itself has added.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

// Each row holds a path, the total count and the name of the first item. The total ignores paging:
// with `size=1`, the search for “new” still counts four states, and the descending sort puts New
// York first. A ZIP code with its four extra digits is found by the first five.
test.each([
  ['/ui/lookup/usa-cities?zip=00000', 0, undefined],
  ['/ui/lookup/usa-cities?zip=07105-1234', 1, 'Newark'],
  ['/ui/lookup/usa-cities?zip=01002', 3, 'Amherst'],
  ['/ui/lookup/usa-cities?zip=73949', 2, 'Texhoma'],
  ['/ui/lookup/states?q=new&sort=-display_name&size=1', 4, 'New York'],
  ['/ui/lookup/profiles/pay-grades', 5, 'Grade 1'],
  ['/v2/companies/4200/lookup/eins?q=gmbh', 1, 'Halden & Voss GmbH'],
  ['/ui/lookup/international-fields?international_field_type=CITIZENSHIP', 5, 'Not specified'],
  ['/ui/recruitment/lookup/companies/|null/areas-of-interest?sort=-name', 6, 'Warehouse'],
  ['/ui/lookup/aml/risk-factor-values?factor_id=3', 2, undefined],
  ['/ui/recruitment/lookup/offer-letter-templates', 3, 'Apprenticeship'],
])('the list %s has %i rows', async (path, total, name) => {
  const browser = await TestBrowser.signIn();
  const { items, _total_count } = await browser.get(path);
  // The optional access covers the empty list. An undefined name can also mean that the items have
  // no `display_name`, as with the two risk factor values.
  expect([_total_count, items[0]?.display_name]).toEqual([total, name]);
});

test('pay periods follow one another, and end somewhere', async () => {
  const browser = await TestBrowser.signIn();
  const { items } = await browser.get(
    '/v2/companies/4200/lookup/pay-period-profiles?include_emp_profile=true',
  );
  expect(items[0]).toMatchObject({ id: 1, active: true, is_user_profile: true });
  // Current, previous and next depend on the service's clock, so it is set to a fixed day before
  // they are asked for.
  await callSandbox('POST', 'clock', { now: '2027-03-15T12:00Z' });
  // Profile 1 has periods of 14 days, and profile 2 has calendar months. March 14 is the last day
  // of a period and still belongs to it, so asking by that date gives March 1 to 14.
  for (const [query, start, end] of [
    ['1&current=true', '2027-03-15', '2027-03-28'],
    ['1&previous=true', '2027-03-01', '2027-03-14'],
    ['1&date=2027-03-14', '2027-03-01', '2027-03-14'],
    ['2&next=true', '2027-04-01', '2027-04-30'],
    ['2&previous=true', '2027-02-01', '2027-02-28'],
  ]) {
    const answer = await browser.get(`/ui/lookup/pay-periods?profile_id=${query}`);
    expect(answer.pay_periods).toEqual([{ start, end, first: false, last: false }]);
  }
  // A date beyond the end of the schedule is refused, with a code that callers can recognize,
  // instead of being answered with an empty list.
  const late = await browser.call('GET', '/ui/lookup/pay-periods?profile_id=1&date=2031-01-01');
  expect(late).toMatchObject({ status: 400, body: { errors: [{ code: 17420 }] } });
});

test('there are no other lists, and none of another company', async () => {
  const browser = await TestBrowser.signIn();
  // `constructor` exists on every plain JavaScript object, so a lookup by name must not take it
  // for a list. Another company is a matter of rights and gives 403.
  for (const [path, status] of [
    ['/ui/lookup/constructor', 404],
    ['/v2/companies/4201/lookup/eins', 403],
  ] as const) {
    expect((await browser.call('GET', path)).status).toBe(status);
  }
});

// biome-ignore lint/suspicious/noExplicitAny: the test checks what the service sends.
const findField = (form: any, wanted: string) =>
  form.children
    .flatMap(({ children = [] }) => children)
    .find(({ name }: { name: string }) => name === wanted);

test('the company decides about work; who is no manager only reads it', async () => {
  const path = '/ui/my-profile/personal';
  const depot = { ttoc: [{ id: 3, effective_from: '1900-12-31' }] };
  // Both people send the same change to depot 3. The answer shows it for 1001, while 1003 gets a
  // field that can't be edited and still has its old value.
  for (const [user, name] of [
    [1001, 'Rail yard'],
    [1003, 'Harbor'],
  ] as const) {
    const browser = await TestBrowser.signIn(user);
    const { body } = await browser.call('PUT', path, { depot });
    const field = findField(body, 'depot');
    expect(field._display.isEditable).toBe(user === 1001);
    expect(field.value.currentTTOC).toMatchObject({ display_name: name });
  }
});

test('identity numbers keep to the rights that people have on them', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/my-profile/personal';
  const readNumbers = (form: object) => findField(form, 'national_id_numbers').value;
  const numbers = readNumbers(await browser.get(path));
  const { primary_number, secondary_numbers } = numbers;
  expect(primary_number).toEqual({ type: 'SSN', value: '*****1001' });
  expect(secondary_numbers.map(({ type }: { type: string }) => type)).toEqual([
    'NSS',
    'OTHER_1',
    'OTHER_2',
  ]);
  // Sends the numbers as they were first read, with the given changes laid over them. `others`
  // adds further fields of the form to the same request.
  const save = (changes: object, others = {}) =>
    browser.call('PUT', path, {
      national_id_numbers: { ...numbers, ...changes },
      ...others,
    });
  // Masked national ids that are saved as they were shown don't change.
  expect(readNumbers((await save({})).body)).toEqual(numbers);
  // Each entry gets the same new value, but only the first two are sent. The answer shows three
  // different outcomes: NSS keeps its number, OTHER_1 takes the new one, and OTHER_2 is gone
  // because it was left out.
  const changed = secondary_numbers.map((entry: object) => ({ ...entry, value: '65929970489' }));
  const { body } = await save({ secondary_numbers: changed.slice(0, 2) });
  expect(readNumbers(body).secondary_numbers).toEqual([
    { type: 'NSS', value: '269054958815780' },
    { type: 'OTHER_1', value: '65929970489' },
  ]);
  // One character shorter than the masked value that was shown, this is neither an unchanged
  // number nor a complete new one.
  const typedOver = { primary_number: { type: 'SSN', value: '*****100' } };
  const refused = await save(typedOver, { birth_date: '2999-01-01', address: { country: 'USA' } });
  const fields = refused.body.user_messages.map(
    ({ details }: { details: { field: string } }) => details.field,
  );
  // All the problems come back from one request. OTHER_2 is among them because `numbers` dates
  // from before the last save and still carries the entry that was dropped there.
  expect(fields).toEqual([
    'birth_date',
    'address.address_line_1',
    'national_id_numbers.SSN',
    'national_id_numbers.OTHER_2',
  ]);
});

test('a document gets its content at its own address, and only its owner changes it', async () => {
  const browser = await TestBrowser.signIn();
  const ids = '/v2/companies/4200/ids';
  const metadata = { linked_id: 1001, type: 'GENERAL', file_name: 'Ünit #5.txt', file_size: 3 };
  // The first request sends the metadata alone. The address of the new document comes in the
  // `location` header, and the address for its content is among the links found there.
  const { headers } = await browser.call('POST', ids, metadata);
  const { _links } = await browser.get(headers.location ?? '');
  const { pathname } = new URL(_links.content_rw);
  const list = async () => (await browser.get(`${ids}?linked_id=1001&type=GENERAL`)).documents;
  // The document isn't listed yet, because it has no content. The count goes from three to four
  // after the upload.
  expect(await list()).toHaveLength(3);

  // Posts the raw body with `visit` and sets the token itself, so that a test can replace it
  // through `headers`.
  const send = (body: string, headers = {}) =>
    browser.visit(pathname, {
      method: 'POST',
      headers: { 'X-XSRF-TOKEN': browser.token, 'Content-Type': 'application/json', ...headers },
      body,
    });
  expect(await send('[1]', { 'X-XSRF-TOKEN': 'wrong' })).toContain('INVALID_TOKEN');
  // One character above five million, so just over the limit. Neither this nor the wrong token
  // uses up the address: the next upload still succeeds.
  expect(await send('x'.repeat(5_000_001))).toContain('5 MB');
  expect(await send('[1]')).toBe('');
  expect(await browser.visit(pathname)).toBe('[1]');
  expect(await list()).toMatchObject([{}, {}, {}, { display_name: 'Ünit #5.txt', file_size: 3 }]);

  await browser.visit('/ta/acme.home');
  const other = await TestBrowser.signIn(1002);
  expect((await other.call('DELETE', _links.delete)).status).toBe(403);
  // Somebody else is offered the content for reading only. The address is the same as the owner's,
  // so the difference lies in the name of the link and in the missing link for deleting.
  expect((await other.get(_links.delete))._links).toEqual({ content_r: _links.content_rw });
  expect((await browser.call('DELETE', _links.delete)).status).toBe(204);
  expect(await list()).toHaveLength(3);
});

test('a doctor’s note is for its owner and HR alone', async () => {
  const owner = await TestBrowser.signIn(1003);
  const metadata = { type: 'GENERAL', file_name: 'Note.txt', file_size: 3 };
  const noteOf = async (document_type: number) =>
    (
      await owner.call('POST', '/v2/companies/4200/ids', {
        ...metadata,
        document_type: { id: document_type },
      })
    ).headers.location ?? '';
  // Both documents belong to 1003 and differ only in their type, so a different answer for the
  // same reader comes from the type.
  const [certificate, note] = [await noteOf(1), await noteOf(4)];
  const read = async (account: number) => {
    const browser = await TestBrowser.signIn(account);
    const answers = [await browser.call('GET', certificate), await browser.call('GET', note)];
    return answers.map(({ status }) => status);
  };
  expect(await read(1003)).toEqual([200, 200]);
  // A colleague gets 404 for the note, not 403, so the answer doesn't reveal that it exists.
  expect(await read(1002)).toEqual([200, 404]);
  expect(await read(1001)).toEqual([200, 200]);
});

test('an announcement pops up until the person has had enough of it', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/v2/companies/4200/employees/1001/announcements';
  const listPopups = async () =>
    (await browser.get(`${path}?is_popup=true`)).announcements.map(({ id }: { id: number }) => id);
  expect(await listPopups()).toEqual([1, 4]);
  expect((await browser.call('DELETE', `${path}/4/popup`)).status).toBe(204);
  expect(await listPopups()).toEqual([1]);
  // Deleting the popup removes that alone. The announcement stays in the full list of four.
  expect((await browser.get(path)).announcements).toHaveLength(4);
  expect((await browser.call('GET', path.replace('1001', '1002'))).status).toBe(404);
});

test('a changed preference comes with the user', async () => {
  const browser = await TestBrowser.signIn();
  const change = { name: 'REPORT_COMPACT_VIEW', value: true };
  await browser.call('POST', '/ui/accounts/1001/preferences', change);
  expect((await browser.get('/ui/bootstrap/me')).preferences).toEqual([change]);
});

test('an address comes back as the post would write it', async () => {
  const browser = await TestBrowser.signIn();
  // The spaces and the small letter are there to be corrected. The state isn't sent at all, and
  // the answer has to fill it in.
  const address = { country: 'USA', address_line_1: ' 1  Quay ', zip: '07105', city: 'newark' };
  const { body } = await browser.call('POST', '/ui/addresses/recommend', address);
  expect(body.address).toMatchObject({ address_line_1: '1 Quay', city: 'Newark', state: 'NJ' });
});

test('an assignment names its people, or keeps the set of all whom a report has found', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/assignments/crane';
  const entries = { cost_center: { id: 10_004 }, from: '2027-02-01' };
  const save = (people: object) => browser.call('PUT', path, { ...entries, ...people });
  // Nothing here is valid: the account, the absent cost center and the date each lead to a message
  // of their own.
  const refused = await browser.call('PUT', path, { people: [{ account_id: 7 }], from: 'soon' });
  const fields = refused.body.user_messages.map(({ details }: { details: object }) => details);
  expect(fields).toEqual([{ field: 'people' }, { field: 'cost_center' }, { field: 'from' }]);

  await save({ people: [{ account_id: 1001 }] });
  const named = { people_count: 1, people: [{ account_id: 1001 }], keys_ref: null };
  expect(await browser.get(path)).toMatchObject(named);
  const report = '/ui/reports/%3B%7Clookup%7CEmployeeLookup%3B/keys';
  // The service keeps the keys that the report has found and returns a reference with their
  // number, so the assignment can stand for all of them without listing anybody.
  const { ref, size } = (await browser.call('POST', report, {})).body;
  await save({ keys_ref: String(ref) });
  // The reference replaces the person named before, so `people` is empty and the count comes from
  // the size of the set.
  const all = { people_count: size, people: [], keys_ref: String(ref) };
  expect(await browser.get(path)).toMatchObject(all);
});

/*
 * Drives the service over HTTP the way a signed-in page would and checks the answers of its
 * navigation, employee, time-off, lookup, photo and survey routes. A test gets a browser from
 * signIn, then uses call where the status matters, get where the body is enough, and visit for
 * addresses that are loaded as pages or pictures. Tabs, names and photos are state of the service,
 * not of the browser, so the tests share it and a reset has to come before each one.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
// The arrow function returns the promise of the reset, so Vitest waits for it before the test
// starts.
beforeEach(() => callSandbox('POST', 'reset'));

test('only signed-in pages get answers, and only with their token they write', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/navigation/tabs/HOME_HAMBURGER_MENU';
  // An empty and a wrong token are both refused, and the read after the loop still shows tab 1, so
  // neither PUT had an effect.
  for (const token of ['', 'wrong']) {
    const refused = await browser.call('PUT', path, { selected: 2 }, { 'X-XSRF-TOKEN': token });
    expect(refused).toMatchObject({ status: 403, body: { errors: [{ key: 'INVALID_TOKEN' }] } });
  }
  expect(await browser.get(path)).toEqual({ selected: 1, pinned: true });
  // Tab 9 is refused and tab 1 stays selected. The next body names pinned alone, and the final
  // read shows that a field left out of a body keeps its value.
  expect((await browser.call('PUT', path, { selected: 9 })).status).toBe(400);
  expect((await browser.call('PUT', path, { pinned: false })).status).toBe(200);
  expect(await browser.get(path)).toEqual({ selected: 1, pinned: false });

  const stranger = new TestBrowser();
  // Knowing the id of a live session isn't enough to read with it. The health and stack trace
  // routes answer the same stranger, since they ask for no session.
  const headers = { 'X-ACTIVE-SESSION-ID': browser.sessionId };
  expect((await stranger.call('GET', path, undefined, headers)).status).toBe(401);
  expect(await stranger.get('/v1/health')).toEqual({ healthy: true });
  expect((await stranger.call('POST', '/ui/stacktrace', { messages: [] })).status).toBe(200);
  expect(await browser.call('GET', '/ui/nowhere')).toMatchObject({ status: 404 });
});

test('each user has a menu of their own, in their language', async () => {
  const manager = await TestBrowser.signIn(1001);
  const menu = await manager.get('/ui/navigation', { 'Accept-Language': 'de-DE' });
  // toMatchObject ignores extra fields of objects but compares arrays by length, so the first
  // entry has exactly one child. For the same reason the empty arrays expected for user 1003
  // really demand empty menus.
  expect(menu.employee[0]).toMatchObject({
    url: 'dashboard',
    label: 'Start',
    visible: true,
    hybrid: true,
    children: [{ url: 'dashboard/home' }],
  });
  expect(menu.settings).not.toHaveLength(0);
  const employee = await TestBrowser.signIn(1003);
  expect(await employee.get('/ui/navigation')).toMatchObject({ manager: [], settings: [] });
});

test('what one may do about an employee depends on who asks', async () => {
  // Checks on the way that the quick link leads to the employee asked for, then returns the action
  // types in the order of the answer. That order counts, because toEqual compares arrays by
  // position.
  const readActions = async (browser: TestBrowser, id: number) => {
    const { quick_links, quick_actions } = await browser.get(`/ui/employees/${id}/quick-links`);
    expect(quick_links[0].spa_href).toContain(`profile?id=${id}`);
    return quick_actions.map(({ type }: { type: string }) => type);
  };
  const [administrator, employee] = [
    await TestBrowser.signIn(1001),
    await TestBrowser.signIn(1003),
  ];
  // User 1001 gets all three actions for 1005. User 1003 can write to a colleague but not request
  // time off for them, and has it the other way round on their own record.
  const all = ['LOGIN_AS_EMPLOYEE', 'COMMUNICATE', 'REQUEST_TIME_OFF'];
  expect(await readActions(administrator, 1005)).toEqual(all);
  expect(await readActions(employee, 1005)).toEqual(['COMMUNICATE']);
  expect(await readActions(employee, 1003)).toEqual(['REQUEST_TIME_OFF']);

  const path = '/ui/employees/1005/time-off';
  expect((await employee.call('GET', path)).status).toBe(400);
  // The request is made by 1001 for 1005. It has to come first in the list of 1005, while the list
  // of 1001 must not begin with it: a request belongs to the employee in the path, not to whoever
  // sent it.
  const days = { kind: 'CARE_LEAVE', from: '2099-03-02', to: '2099-03-03' };
  const { body } = await administrator.call('POST', path, days);
  expect(body.requests[0]).toMatchObject(days);
  expect((await administrator.get('/ui/time/off')).requests[0].from).not.toBe(days.from);
});

test('lists are searched, sorted and paged', async () => {
  const browser = await TestBrowser.signIn();
  // Returns the total followed by the names on the page, such as [1, 'Bram Ødegård']. The total
  // counts all matches, so it can be larger than the number of names.
  const find = async (query: string, who = browser) => {
    const { employees, _total_count } = await who.get(`/ui/lookup/employees?${query}`);
    const names = employees.map((employee: { display_name: string }) => employee.display_name);
    return [_total_count, ...names];
  };
  // The search ignores case and accents. Ø has no Unicode decomposition, so removing combining
  // marks alone wouldn't turn it into an o.
  expect(await find('q=odegard')).toEqual([1, 'Bram Ødegård']);
  const tester = await TestBrowser.signIn(1122);
  for (const name of ['Prado & Filhos', 'Priya Nair #2', 'Søren Holm 50%', '100%25 a+b=c?']) {
    // The last six characters hold the difficult part, for example "air #2", "lm 50%" or "a+b=c?".
    // Without the encoding, # would cut the address off and + would arrive as a space. The same
    // query finds the person for user 1122 and nobody for the default user.
    const query = `q=${encodeURIComponent(name.slice(-6))}`;
    expect([await find(query, tester), await find(query)]).toEqual([[1, name], [0]]);
  }
  expect(await find('q=nobody')).toEqual([0]);
  // Of 120 people, two pages of 50 leave 20 for the third, and find puts the total in front of
  // them.
  expect((await find('size=50&page=3')).length).toBe(1 + 20);
  // A minus before the field sorts downwards. With size=1 each answer is a total and one name, so
  // first[1] is the first name and last[0] the total, which stays 120 whatever the page size is.
  const [first, last] = [
    await find('sort=employee_id&size=1'),
    await find('sort=-employee_id&size=1'),
  ];
  expect([first[1], last[0]]).toEqual(['Amélie Novak', 120]);
  expect(last[1]).not.toBe(first[1]);
  // Each person is either terminated or not, so the two filtered totals must add up to the total
  // without a filter.
  const [all, gone, staying] = [
    await find('size=1'),
    await find('status.terminated=true&size=1'),
    await find('status.terminated=false&size=1'),
  ];
  expect(Number(gone[0]) + Number(staying[0])).toBe(all[0]);
  // Page numbers start at 1. A wrong value is refused rather than replaced by a default.
  for (const wrong of ['page=0', 'size=x', 'sort=shoe_size']) {
    expect((await browser.call('GET', `/ui/lookup/employees?${wrong}`)).status).toBe(400);
  }

  const projects = await browser.get('/ui/lookup/cost-center/search?index=2&q=harbor');
  expect(projects._total_count).toBe(400);
  expect(await browser.get('/ui/lookup/cost-center/search?index=4')).toMatchObject({
    cost_centers: [],
  });
  // The limit is an upper bound: from 3150 on, 50 keys are left although 100 are asked for. The
  // first key is 10,000 above its position.
  const { keys } = await browser.get('/ui/reports/keysets/2?from=3150&limit=100');
  expect([keys.length, keys[0]]).toEqual([50, 13_150]);
});

test('a change is saved, or refused with words for the person', async () => {
  const browser = await TestBrowser.signIn(1003);
  // Spaces around the name are cut off, while the markup stays as plain text. The last name isn't
  // sent and so keeps its value.
  const saved = await browser.call('PUT', '/ui/employees/1003', { first_name: ' Zoë <i> ' });
  expect(saved.body).toMatchObject({ first_name: 'Zoë <i>', last_name: 'Lefèvre-Dubois' });
  expect((await browser.get('/ui/bootstrap/me')).first_name).toBe('Zoë <i>');

  // The address belongs to user 1001, so user 1003 can't take it. Together with a name of one
  // space, which counts as empty, this makes two mistakes in one body, and both are reported at
  // once in the language of the header.
  const { email } = await browser.get('/ui/employees/1001');
  const refused = await browser.call(
    'PUT',
    '/ui/employees/1003',
    { first_name: ' ', email },
    { 'Accept-Language': 'fr-FR' },
  );
  expect(refused).toMatchObject({
    status: 400,
    body: {
      user_messages: [
        { severity: 'ERROR', text: 'Saisissez un prénom.' },
        { severity: 'ERROR', text: 'Cette adresse e-mail appartient à une autre personne.' },
      ],
    },
  });
  expect((await browser.call('PUT', '/ui/employees/1001', { phone: '1' })).status).toBe(400);
  // The reset restores the name but leaves the session alone: the same browser goes on reading
  // without a new sign-in.
  await callSandbox('POST', 'reset');
  expect((await browser.get('/ui/bootstrap/me')).first_name).toBe('Zoé');
});

test('a removed photo is gone everywhere', async () => {
  const browser = await TestBrowser.signIn();
  const { photo_href } = await browser.get('/ui/bootstrap/me');
  expect(await browser.visit(photo_href)).toContain('<svg');
  // A visit can change the browser's token, so the home page is loaded again before the next call
  // that writes.
  await browser.visit('/ta/acme.home');
  expect((await browser.call('DELETE', '/ui/my-profile/personal/photo')).status).toBe(200);
  // A missing photo is an empty string, and it has to be one in both answers that carry the
  // address.
  expect((await browser.get('/ui/employees/1001'))._links.photo_href).toBe('');
  expect((await browser.get('/ui/bootstrap/me')).photo_href).toBe('');

  await browser.call('DELETE', '/ui/recruitment/applicants/9001/profile/photo');
  const { applicants } = await browser.get('/ui/recruitment/lookup/applicants?all-or-nothing=1');
  expect(applicants[0]).toMatchObject({ account_id: 9001, _links: { photo_href: '' } });
  // The second applicant still has a photo, so the removal touched just the one in the path.
  expect(applicants[1]._links.photo_href).not.toBe('');
});

test('a photo has another address whenever one sees something else, and keeps its crop', async () => {
  const browser = await TestBrowser.signIn();
  await browser.visit('/ta/acme.home');
  const path = '/ui/my-profile/personal/photo';
  const getAddress = async () => (await browser.get('/ui/bootstrap/me')).photo_href;
  // Both uploads send the same five letters, so the Content-Type header alone decides: BMP is
  // refused, JPEG is accepted.
  const upload = (type: string) =>
    browser.call('POST', path, new Blob(['photo']), { 'Content-Type': type });
  const addresses = [await getAddress()];
  expect((await upload('image/bmp')).status).toBe(400);
  // A refused upload must leave the address as it was. Browsers cache pictures by address, so a
  // new address has to mean a new picture.
  expect(await getAddress()).toBe(addresses[0]);

  await upload('image/jpeg');
  addresses.push(await getAddress());
  const { pictureMeta, pictureOriginSrc } = await browser.get(path);
  // A new photo starts without a crop.
  expect(pictureMeta).toBeNull();
  const crop = { x: 1.5, y: 2, width: 80, height: 80 };
  expect((await browser.call('PUT', `${path}/crop`, crop)).body.pictureMeta).toEqual(crop);
  expect((await browser.call('PUT', `${path}/crop`, {})).status).toBe(400);
  addresses.push(await getAddress());
  // The three addresses are those of the first photo, the upload and the crop. Any two being equal
  // would make the set smaller.
  expect(new Set(addresses).size).toBe(3);
  // The crop is served as the view box of an SVG, in the order x, y, width, height, and fractions
  // survive. The original stays available uncropped, as the last line shows.
  expect(await browser.visit(addresses[2])).toContain('viewBox="1.5 2 80 80"');
  expect(await browser.visit(pictureOriginSrc)).toBe('photo');
});

test('a survey article comes as its site wrote it', async () => {
  const browser = await TestBrowser.signIn();
  const { articles } = await browser.get('/ui/gptw-articles?count=1');
  const article = await browser.visit(articles[0].ds_alias);
  // [\s\S] also matches line breaks, which a dot wouldn't. The pattern asks for a relative source,
  // then an absolute one, then a script, so the article keeps all three.
  expect(article).toMatch(/src="\/[\s\S]*src="http[\s\S]*<script>/);
  await browser.visit('/ta/acme.home');
  await browser.call('POST', '/ui/gptw-tab/overview/recentvisit', { linkId: 2 });
  expect((await browser.get('/ui/gptw-tab/overview')).recent_links).toMatchObject([{ id: 2 }]);
});

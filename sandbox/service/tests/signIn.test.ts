/*
 * Follows people into the service and out again: by password, mobile ticket, fingerprint, demo
 * address and links, and through switches of company, employer and account. The tests visit
 * addresses and then compare the page, session id and token that the browser ends up with, asking
 * the service who is signed in. There is no reset between tests, so the one that changes the demo
 * user puts it back itself.
 */
import { expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();

const whoAmI = (browser: TestBrowser) => browser.get('/ui/bootstrap/me');

test('a visitor logs in on the way to the home page, and out again', async () => {
  const browser = new TestBrowser();
  // The ampersand of the company name arrives escaped, and the visitor ends up on the login page
  // instead of the home page.
  expect(await browser.visit('/ta/acme.home')).toContain('Halden &#38; Voss');
  expect(browser.page).toBe('/ta/acme.login?@rtm=1');
  // A password of spaces counts as none, and the browser stays without a session.
  expect(await browser.logIn(1003, '  ')).toContain('Enter a password.');
  expect((await browser.call('GET', '/ui/bootstrap/me')).status).toBe(401);

  expect(await browser.logIn(1003)).toBe('The home page');
  expect(browser.page).toMatch(/^\/ta\/acme\.home\?@rtm=1&ActiveSessionId=[\w-]+$/);
  expect(await whoAmI(browser)).toMatchObject({
    account_id: 1003,
    full_name: 'Zoé Lefèvre-Dubois',
    session: { id: browser.sessionId },
  });

  const home = browser.page;
  // These are kept before logging out, because the visit empties the browser's own token. Sending
  // them by hand afterwards shows that the service has ended the session, not just that the
  // browser forgot it.
  const { token, sessionId } = browser;
  await browser.visit(`/ta/acme.login?@rtm=1&logout=1&ActiveSessionId=${sessionId}`);
  expect(browser.token).toBe('');
  await browser.visit(home);
  expect(browser.page).toContain('.login');
  const headers = { 'X-XSRF-TOKEN': token, 'X-ACTIVE-SESSION-ID': sessionId };
  expect((await browser.call('GET', '/ui/navigation', undefined, headers)).status).toBe(401);
});

test('a phone comes back with its ticket, which leaves the address', async () => {
  const phone = await TestBrowser.signIn(1002);
  const { userConfig } = await phone.get('/ui/bootstrap/mobile');
  expect(userConfig).toMatchObject({
    company: { short_name: 'acme' },
    user: { userId: 1002, locale: { id: 'de-DE' } },
    timezone: { name: 'Europe/Berlin' },
    // The names are in the user's language, whatever the phone's browser asks for.
    punchConfig: { prompts: [{ name: 'Standort' }, { name: 'Abteilung' }] },
  });
  const { webUrl, mobileToken } = userConfig;

  // The ticket works on the home and login pages and under two spellings of its name. In the
  // second row the target team%2Fpeople%3Fid%3D7 has to become the fragment #team/people?id=7.
  for (const [path, route] of [
    [`/ta/acme.home?@rtm=1&MobileTicket=${mobileToken}&sid=old&lang=de`, ''],
    [`/ta/acme.login?@rtm=1&TargetUrl=team%2Fpeople%3Fid%3D7&MobileTicket=${mobileToken}`, 'team'],
    [`/ta/acme.home?a=b&mobile_ticket=${mobileToken}`, ''],
  ] as const) {
    const restarted = new TestBrowser();
    expect(await restarted.visit(path)).toBe('The home page');
    expect(restarted.page).not.toMatch(/ticket|sid=old|TargetUrl/i);
    // The page is a relative address, so it needs webUrl as its base. An empty route expects an
    // empty hash, which is what URL gives when there is no fragment.
    expect(new URL(restarted.page, webUrl).hash).toBe(route && '#team/people?id=7');
    expect((await whoAmI(restarted)).account_id).toBe(1002);
  }
  const stranger = new TestBrowser();
  // The ticket contains the account number, but exchanging it for another one makes the ticket
  // invalid.
  await stranger.visit(`/ta/acme.home?MobileTicket=${mobileToken.replace('1002', '1001')}`);
  expect(stranger.page).toContain('.login');
});

test('a fingerprint signs in until it is switched off', async () => {
  const phone = await TestBrowser.signIn();
  const { body } = await phone.call('POST', '/ui/biometrics/config', {
    enabled: true,
    device_id: 'phone',
  });
  expect(body.supported_types).toEqual(['AUTHENTICATION', 'SIGNATURE']);
  const address = `/ta/acme.home?@rtm=1&TouchIdToken=${body.token}&BiometryType=touch`;
  expect(await new TestBrowser().visit(address)).toBe('The home page');

  // Switching off goes by the id of the registration. The address that worked a moment ago must
  // then fail, even though its token is unchanged.
  const off = await phone.call('PUT', `/ui/biometrics/config/${body.id}`, { enabled: false });
  expect(off.body).toMatchObject({ id: body.id, enabled: false });
  expect(await new TestBrowser().visit(address)).not.toBe('The home page');
});

test('the demo address signs in whoever was chosen', async () => {
  await callSandbox('POST', 'user', { id: 1003 });
  const browser = new TestBrowser();
  await browser.visit('/ta/acme.home?demo=1');
  expect((await whoAmI(browser)).account_id).toBe(1003);
  const gallery = new TestBrowser();
  // The demo parameter works on a data request too and leaves a session behind: the next call has
  // no parameter and is still answered for 1003.
  expect((await gallery.get('/ui/bootstrap/me?demo=1')).locale.id).toBe('fr-FR');
  expect((await whoAmI(gallery)).account_id).toBe(1003);
  await callSandbox('POST', 'reset');
  // The browser is still signed in as 1003 here, so the demo address has to replace that user with
  // the default one.
  await browser.visit('/ta/acme.home?demo=1');
  expect((await whoAmI(browser)).account_id).toBe(1001);
});

test('a company switch opens a new session, which other tabs are led to', async () => {
  const browser = await TestBrowser.signIn();
  const { page, sessionId, token } = browser;
  // The query carries the old session id, which tells the switch page whose session to change.
  const query = page.split('?')[1];
  await browser.visit(
    `/ta/jspShared/SwitchCompany.jsp?${query}&@compId=4201&@FirstScreenSpaUrl=team%2Fpeople`,
  );
  expect(browser.page).toMatch(/^\/ta\/marine\.home\?.*#team\/people$/);
  // The new session id must differ from the old id and from the old token as well.
  expect([sessionId, token]).not.toContain(browser.sessionId);
  expect(browser.token).not.toBe(token);
  expect((await whoAmI(browser)).company.name).toBe('Voss Marine');
  expect((await browser.get('/ui/employees')).employees).toHaveLength(1);

  const switched = browser.sessionId;
  // Another tab would still have the old address. Opening it leads to the new session rather than
  // back to the former company.
  await browser.visit(page);
  expect(browser.sessionId).toBe(switched);

  expect(await browser.visit('/ta/jspShared/SwitchCompany.jsp?@compId=1')).toContain(
    'have an account',
  );
});

test('an employer switch changes employer and clock, within the company', async () => {
  const browser = await TestBrowser.signIn();
  // Turns the home address into that of the switch page and keeps its query with the session id.
  await browser.visit(`${browser.page.replace('acme.home', 'jspShared/SwitchEIN.jsp')}&@einId=5`);
  // The offset is in milliseconds: five and a half hours are 19,800,000. India has no daylight
  // saving time, so the value holds all year.
  expect(await whoAmI(browser)).toMatchObject({
    ein: { id: 5 },
    timezone: { name: 'Asia/Kolkata', current_offset: 5.5 * 3_600_000 },
  });
  // Employer 6 isn't accepted, and the earlier choice of 5 stays.
  await browser.visit('/ta/jspShared/SwitchEIN.jsp?@einId=6');
  expect((await whoAmI(browser)).ein.id).toBe(5);
});

test('an administrator looks into another account and comes back', async () => {
  const browser = await TestBrowser.signIn();
  const { sessionId, token } = browser;
  // Takes the browser as a parameter so that an administrator and an employee can try the same
  // address. A page visit passes the token in the address, as sft.
  const lookInto = (own: TestBrowser, id: number) =>
    own.visit(
      `/ta/LoginAsAccount.jsp?ActiveSessionId=${own.sessionId}&sft=${own.token}&@type=CLIENT&@userId=${id}&@prevSpaUrl=team%2Fpeople`,
    );
  await lookInto(browser, 1004);
  expect(browser.page).toContain(`&psid=${sessionId}`);
  expect(browser.token).toBe(token);
  const { account_id, _links } = await whoAmI(browser);
  expect(account_id).toBe(1004);
  await browser.visit(_links.close_account_view);
  expect(browser.page).toMatch(/#team\/people$/);
  expect(browser.sessionId).toBe(sessionId);

  const employee = await TestBrowser.signIn(1003);
  expect(await lookInto(employee, 1001)).toContain('Only administrators');
});

// What follows the company in a link becomes the encoded TargetUrl, and without it there is none.
// In the last row the company decodes to nobody/<b>, which must stay encoded in the address and
// must not reach the page as markup.
test.each([
  ['/ta/in-app/acme/team/people', '/ta/acme.login?@rtm=1&TargetUrl=team%2Fpeople'],
  ['/ta/in-app/acme', '/ta/acme.login?@rtm=1'],
  ['/ta/in-app/acme.hcm', '/ta/acme.login?@rtm=1'],
  ['/ta/Default.login?company=acme', '/ta/acme.login'],
  ['/ta/nobody%2F%3Cb%3E.home', '/ta/nobody%2F%3Cb%3E.login?@rtm=1'],
])('%s leads to %s', async (link, page) => {
  const browser = new TestBrowser();
  expect(await browser.visit(link)).not.toContain('<b>');
  expect(browser.page).toBe(page);
});

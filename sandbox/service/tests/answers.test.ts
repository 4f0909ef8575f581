/*
 * Asks for help from two sources, the general documentation and the company's papers, and opens
 * the cited sources to see that they hold what the answer says. It also checks that the notice
 * about an unreadable document reaches an administrator until it is closed, and nobody else asked
 * here.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

test('questions are answered from the documentation or the company’s papers, with their sources', async () => {
  const browser = await TestBrowser.signIn();
  const askFor = async (question: string, source: string) =>
    (await browser.call('POST', `/ui/analytics/navix/ask?source=${source}`, { question })).body;
  const help = await askFor('How do I ask for time off?', 'GLOBAL');
  expect(help.answer).toContain('Weekends cost nothing');
  expect(await browser.visit(help.sources[0].url)).toContain('<h1>Time off</h1>');
  expect(await browser.visit('/ta/documentation')).toContain(help.sources[0].url);
  // Opening a source made it the current page, so the browser returns home before it calls again.
  await browser.visit('/ta/acme.home');

  const policy = await askFor('Which hotels are paid?', 'COMPANY');
  expect(policy.answer).toContain('140 euros');
  expect(await browser.visit(policy.sources[0].url)).toContain('140 euros');
  await browser.visit('/ta/acme.home');
  // A question that nothing matches is answered without sources, while an empty question or an
  // unknown source is an error. "constructor" is a name that plain objects inherit, so a bare
  // lookup by key would find something under it.
  expect((await askFor('Zzyzx', 'COMPANY')).sources).toEqual([]);
  expect((await askFor(' ', 'GLOBAL')).errors).toHaveLength(1);
  expect((await askFor('Hotels', 'constructor')).errors).toHaveLength(1);
});

test('administrators hear once that a document couldn’t be read', async () => {
  const browser = await TestBrowser.signIn(1122);
  const read = async (from: TestBrowser) => (await from.get('/ui/bootstrap/me')).announcements;
  expect(await read(browser)).toEqual([{ type: 'TOAST', toast_type: 'NAVIX_DOCUMENT' }]);
  await browser.call('PUT', '/ui/analytics/navix/actions/close');
  expect(await read(browser)).toEqual([]);
  expect(await read(await TestBrowser.signIn(1002))).toEqual([]);
});

/*
 * Checks the rules for signed forms and for notes on employees through HTTP requests. A signature
 * is first exchanged for a token, which then signs a form; a note is added, listed, counted and
 * deleted.
 */
import { beforeEach, expect, test } from 'vitest';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

test('a scanned form takes values until it is signed, and a signature serves once', async () => {
  const browser = await TestBrowser.signIn();
  const form = '/ui/forms/custom/1';
  const change = (value: string) =>
    browser.call('PUT', `${form}/pages/1`, { number: 1, fields: [{ id: 101, value }] });
  expect((await change('Zoë')).body.pages[0].fields[0]).toMatchObject({ id: 101, value: 'Zoë' });

  const account = '/ui/accounts/1001/signature';
  expect((await browser.call('POST', account, { signature: 'wrong' })).status).toBe(400);
  const { body } = await browser.call('POST', account, { signature: 'iVBORw0' });
  // The token travels in a header and not in the body. Signing puts the picture of the signature
  // into a field on the third page.
  const sign = () =>
    browser.call('PUT', `${form}/actions/sign/301`, undefined, { 'x-signature': body.token });
  const signed = (await sign()).body;
  expect(signed.pages[2].fields[1]).toMatchObject({ value: 1, signatureImg: 'iVBORw0' });
  // The first use consumed the token. The form itself is locked from then on, so a change is a
  // conflict (409).
  expect((await sign()).status).toBe(403);
  expect((await change('Ann')).status).toBe(409);
});

test('managers note something on others, and nobody reads what is noted on them', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/employees/1004/notes';
  await browser.call('POST', path, { text: 'Ask <Ann>' });
  const { notes } = await browser.get(path);
  // The new note comes first and has id 4, after three existing ones.
  expect(notes).toMatchObject([{ text: 'Ask <Ann>', _links: { delete: `${path}/4` } }, {}, {}, {}]);
  expect((await browser.call('DELETE', `${path}/4`)).status).toBe(204);
  // This older note may be read but not deleted.
  expect((await browser.call('DELETE', `${path}/1`)).status).toBe(403);
  expect((await browser.get('/ui/employees/1004')).links._counters).toEqual({ notes: 3 });
  expect((await browser.call('GET', '/ui/employees/1001/notes')).status).toBe(403);
});

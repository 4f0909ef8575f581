import { expect, test } from 'vitest';
import { runService, TestBrowser } from './TestBrowser';

runService();

test('a message to nobody but former employees counts as refused, not as sent', async () => {
  const browser = await TestBrowser.signIn();
  const { employees } = await browser.get('/ui/lookup/employees?status.terminated=true');
  const [{ account_id: former }] = employees;
  const send = (...account_ids: number[]) =>
    browser.call('POST', '/ui/notifications/trigger', { account_ids });
  const { status, body } = await send(former, 1002);
  expect([status, body.employee_count, Boolean(body.warning)]).toEqual([200, 1, true]);
  expect((await send(former)).status).toBeGreaterThanOrEqual(400);
});

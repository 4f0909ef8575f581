/*
 * Sends notifications to mixes of present and former employees and checks the count, the warning
 * and the refusal.
 */
import { expect, test } from 'vitest';
import { runService, TestBrowser } from './TestBrowser';

runService();

test('a message to nobody but former employees counts as refused, not as sent', async () => {
  const browser = await TestBrowser.signIn();
  const { employees } = await browser.get('/ui/lookup/employees?status.terminated=true');
  const [{ account_id: former, display_name: name }, ...others] = employees;
  const getId = ({ account_id }: { account_id: number }) => account_id;
  const send = (...account_ids: number[]) =>
    browser.call('POST', '/ui/notifications/trigger', { account_ids });
  // Only 1002 still works here, so one person is counted although two were addressed.
  const { status, body } = await send(former, 1002);
  expect([status, body.employee_count]).toEqual([200, 1]);
  expect(body.warning.text).toBe(`Sent to 1 person. ${name} no longer works here.`);
  // Five former employees are addressed in all; the warning names three and sums up the other two.
  const many = await send(former, 1002, 1003, ...others.slice(0, 4).map(getId));
  expect(many.body.warning.text).toMatch(
    /^Sent to 2 people\. .+, .+, .+, and 2 more no longer work/,
  );
  expect((await send(former)).status).toBeGreaterThanOrEqual(400);
});

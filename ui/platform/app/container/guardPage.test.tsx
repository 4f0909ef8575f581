import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { stackTraceLogger } from '../../core/errors/stackTraceLogger';
import { guardPage } from './guardPage';

test('a page that fails offers another try', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const log = vi.spyOn(stackTraceLogger, 'log').mockReturnValue();
  let isBroken = true;
  const Clock = guardPage(({ status }: { status: string }) => {
    if (isBroken) throw new Error('An odd record');
    return <p>The clock is {status}</p>;
  });
  await render(<Clock status="offline" />);
  const retry = page.getByRole('button', { name: 'Try again' });
  await retry.click();
  await expect.element(retry).toBeVisible();
  expect(log).toHaveBeenCalledTimes(2);
  isBroken = false;
  await retry.click();
  await expect.element(page.getByText('The clock is offline')).toBeVisible();
});

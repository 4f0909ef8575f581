/*
 * Checks that malformed visits in the service's reply make VisitedPeople fall back to its hint,
 * while the heading beside it stays visible.
 */
import { User } from '@tovu/runtime';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import { VisitedPeople } from './VisitedPeople';

test.each([
  ['nothing for a category', [null]],
  ['a person without links', [{ type: 'people', data: [{ account_id: 1, display_name: 'Jan' }] }]],
])('%s takes only the visits from the page', async (_, items) => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  User.set({ account_id: 7 });
  fakeService(() => Response.json({ items }));
  await render(
    <>
      <h1>Jan</h1>
      <VisitedPeople />
    </>,
  );
  // Waits for the logged error first. The hint also appears when nothing fails, so finding it
  // earlier would prove nothing.
  await expect.poll(() => log.mock.calls.length).toBeGreaterThan(0);
  await expect.element(page.getByText('will appear here')).toBeInTheDocument();
  await expect.element(page.getByRole('heading', { name: 'Jan' })).toBeVisible();
});

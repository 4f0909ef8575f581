/*
 * Checks that a changed setting still counts as unsaved while its save is under way. The fake
 * service answers the load but leaves a request with another method pending forever, which holds
 * the page in the middle of saving.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../ui/platform/core/http/fakeService';
import { DirtyStateService } from '../../../../ui/platform/core/unsavedChanges/DirtyStateService';
import { PreferencesPage } from './PreferencesPage';

test('a choice counts as unsaved until the service has taken it', async () => {
  const requests = fakeService(({ method }) =>
    method === 'GET'
      ? Response.json({ locale: 'en-US', first_week_day: 'MON', signing_method: 'WET' })
      : new Promise<Response>(() => {}),
  );
  await render(<PreferencesPage />);
  await page.getByRole('radio', { name: 'with my password' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  // The first request is the load, the second the save.
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  await expect
    .element(page.getByRole('button', { name: 'Save' }))
    .toHaveAttribute('aria-busy', 'true');
  expect(DirtyStateService.mayLoseChanges).toBe(true);
});

/*
 * Takes the tags popup through a failed load, another try, a search and a selection, with a fake
 * service that the test switches from failing to answering.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { setUpPopupPage } from '../popups/fakePage';
import { TagsView } from './TagsView';

setUpPopupPage();
afterEach(() => void vi.restoreAllMocks());

/**
 * Makes 25 tags, of which only the first has a name that contains "first_name".
 */
const TAGS = [
  { name: 'FIRST_NAME', description: 'First name' },
  { name: 'HIRED_ON', description: 'First day', info_message: 'As the recipient writes dates' },
  ...Array.from({ length: 23 }, (_, index) => ({ name: `FIELD_${index}`, description: '' })),
];

test('tags that did not come can be asked for again, are searched, and handed over', async () => {
  User.set({ company: { id: 42 } });
  vi.spyOn(console, 'error').mockReturnValue();
  let isDown = true;
  // `isDown` is read at each request, so changing it later is enough to let the next try succeed.
  fakeService(() => (isDown ? Response.error() : Response.json({ items: TAGS })));
  const choose = vi.fn();
  await render(<TagsView emailEventId="NEWS" onSelectTags={choose} />);
  await page.getByRole('button', { name: 'Add tags' }).click();
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect.element(retry).toBeVisible();
  isDown = false;
  await retry.click();
  await expect.element(page.getByText('First name')).toBeVisible();

  // The search ignores case and turns spaces into underscores. It looks at names only, so HIRED_ON
  // disappears although its description begins with "First".
  await page.getByRole('searchbox').fill('first name');
  await expect.element(page.getByText('HIRED_ON')).not.toBeInTheDocument();
  await page.getByRole('checkbox').last().click();
  await page.getByRole('button', { name: 'Apply' }).click();
  expect(choose).toHaveBeenCalledWith(['FIRST_NAME'], [TAGS[0]]);
});

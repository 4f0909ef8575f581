/*
 * Checks that `ContextInfoWithLink` encodes its address before it hands it to the router.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Router } from '../../../core/router/Router';
import { ContextInfoWithLink } from './ContextInfoWithLink';

test('the button beside a setting leads to its page', async () => {
  const navigate = vi.spyOn(Router, 'navigate').mockReturnValue();
  await render(
    <ContextInfoWithLink to="pay/groups?name=North east">Pay group</ContextInfoWithLink>,
  );
  await page.getByRole('button', { name: 'Go to page' }).click();
  // `encodeURI` turns the space into `%20` but leaves `/`, `?` and `=` as they are.
  expect(navigate).toHaveBeenCalledWith('pay/groups?name=North%20east');
});

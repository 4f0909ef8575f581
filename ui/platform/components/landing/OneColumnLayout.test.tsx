/*
 * Draws `OneColumnLayout` in a browser and checks what a user gets from it: roles, names, values
 * and row classes. The first test goes through six kinds of value and then empties the same list,
 * and the second changes a list whose labels are elements.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { OneColumnLayout } from './OneColumnLayout';

test('each kind of value is drawn in its own way', async () => {
  const handler = vi.fn();
  const screen = await render(
    <OneColumnLayout
      isLabelStacked={false}
      values={[
        { type: 'text', label: 'Manager', value: 'Ioana' },
        { type: 'button', label: 'Week', value: 'Open', handler },
        { type: 'link', label: 'Handbook', value: 'Read', link: 'example.com' },
        { type: 'custom', label: 'State', component: <b>New</b>, isLabelStacked: true },
        { type: 'textArea', label: 'Reason', name: 'reason', value: 'Moving' },
        { type: 'upload', label: 'Order', value: new File([], 'Order.pdf') },
      ]}
    />,
  );
  // A row of type `button` is drawn by `SimpleLink`, so it is found by the role of a link.
  await page.getByRole('link', { name: 'Open' }).click();
  expect(handler).toHaveBeenCalledOnce();
  const link = page.getByRole('link', { name: 'Read' });
  // The row gives a bare host, and `ExternalLink` puts the scheme before it.
  await expect.element(link).toHaveAttribute('href', 'https://example.com');
  await expect.element(page.getByRole('textbox', { name: 'Reason' })).toHaveValue('Moving');
  await expect.element(page.getByRole('button', { name: 'Choose file Order.pdf' })).toBeVisible();
  // Dropping the first class leaves only the modifiers, so a plain text row gives an empty string.
  // The fourth row is fluid because its own `isLabelStacked` wins over the list's `false`.
  const rows = [...screen.container.querySelectorAll('.c-one-column-layout__list-item')];
  expect(rows.map((row) => row.className.split(' ').slice(1).join(' '))).toEqual([
    '',
    'm-vertical-center',
    'm-vertical-center',
    'm-vertical-center m-fluid',
    'm-vertical-center',
    'm-vertical-center',
  ]);
  await screen.rerender(<OneColumnLayout values={[]} />);
  await expect.element(page.getByText('No data to display')).toBeVisible();
});

test('rows with equal labels stay apart', async () => {
  const mail = { type: 'text', label: 'E-mail', value: 'a@example.com' } as const;
  const phones = ['1', '2'].map((value) => ({ ...mail, label: <b>Phone</b>, value }));
  const screen = await render(<OneColumnLayout values={[mail, ...phones]} />);
  // Both phone labels turn into the same string, so only the position tells their keys apart.
  await screen.rerender(<OneColumnLayout values={phones} />);
  expect(screen.container.textContent).toBe('Phone1Phone2');
});

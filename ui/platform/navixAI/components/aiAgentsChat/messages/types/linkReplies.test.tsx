/*
 * Clicks the links of two kinds of replies in a browser and checks which address goes where.
 * `SystemBrowser.open` stands for the way out to a window, `Router.navigate` for the way within
 * the application. Both are replaced by spies, so no click leaves the test page.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { SystemBrowser } from '../../../../../core/navigation/SystemBrowser';
import { Router } from '../../../../../core/router/Router';
import { ExampleReply } from './exampleReply';
import { NavigationLinks } from './navigationLinks/NavigationLinks';
import { ReportLinks } from './reportLinks/ReportLinks';

afterEach(() => {
  vi.restoreAllMocks();
});

// Each row has an address, then the calls expected outside and inside. The scheme in capitals
// still counts as an outside address, while a script, an empty text and an object lead to no call
// at all.
test.each([
  ['HTTPS://example.com/1', ['HTTPS://example.com/1'], []],
  ['reports/1', [], ['reports/1']],
  ['javascript:alert(1)', [], []],
  ['', [], []],
  [{ a: 1 }, [], []],
])('a report at %j opens where it belongs', async (url, outside, inside) => {
  const open = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  const navigate = vi.spyOn(Router, 'navigate').mockReturnValue();
  const text = { type: 'report_links', response: { list: [{ id: 1, name: 'Hours', url }] } };
  const { getByTitle } = await render(<ExampleReply Display={ReportLinks} text={text} />);
  await getByTitle('Hours').click();
  expect(open.mock.calls.map(([address]) => address)).toEqual(outside);
  expect(navigate.mock.calls.map(([address]) => address)).toEqual(inside);
});

test('pages open in windows that learn nothing of this one; the first tells how well they fit', async () => {
  const open = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  const links = [
    { url: '#time/off', label: 'Time off', matchType: 'exact' },
    { label: 'Nowhere', matchType: 'similar' },
  ];
  const text = { type: 'navigation_links', response: { links } };
  const { container, getByRole } = await render(
    <ExampleReply Display={NavigationLinks} text={text} />,
  );
  expect(container.querySelector('p')?.textContent).toBe('You can find this in:');
  // This link has no address, so its click must leave no call. The single call expected below
  // belongs to "Time off".
  await getByRole('button', { name: 'Nowhere' }).click();
  await getByRole('button', { name: 'Time off' }).click();
  expect(open.mock.calls).toEqual([['#time/off', '_blank', 'noopener,noreferrer']]);
});

/*
 * Renders the spinners in a real browser and checks their marker attribute, classes and text,
 * first on a dark surface and then as if embedded in the portal. The second test simulates
 * embedding by changing the shared `portalAddress`.
 */
import { ThemeContext } from '@tovu/runtime';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { portalAddress } from '../../core/navigation/portal/portalAddress';
import { Spinner, UnstyledSpinner } from './Spinner';

/**
 * The marker is read before any test runs, so that each test can be followed by restoring it.
 */
const { hostMarker } = portalAddress;
afterEach(() => {
  portalAddress.hostMarker = hostMarker;
});

test('each indicator can be found, and follows its surface', async () => {
  const { container } = await render(
    <ThemeContext value={{ isDarkBackground: true }}>
      <Spinner />
      <Spinner size={0} message="Loading your timesheet" />
      <UnstyledSpinner />
    </ThemeContext>,
  );
  // Size 0 is falsy and so adds no size class, while the last spinner loses `m-cm-dark` because it
  // sets up a light surface of its own.
  const found = [...container.querySelectorAll(`[${Spinner.DATA_LOADING_INDICATOR}]`)];
  expect(found.map(({ className }) => className)).toEqual([
    'm-cm-dark loader m-size-3x',
    'm-cm-dark loader',
    'loader m-size-3x',
  ]);
  expect(found.map(({ textContent }) => textContent)).toEqual(['', 'Loading your timesheet', '']);
});

test('inside the embedding portal it is that portal’s own', async () => {
  portalAddress.hostMarker = location.host;
  const screen = await render(<Spinner message="Loading" size={5} ariaLabel="Loading pay" />);
  const ring = screen.getByRole('progressbar', { name: 'Loading pay' });
  await expect.element(ring).toHaveClass('hcm-spinner', { exact: true });
  expect(ring.element()).toHaveAttribute(Spinner.DATA_LOADING_INDICATOR, '');
  expect(screen.container.querySelectorAll('.spinner-circle')).toHaveLength(8);
  // The portal's spinner receives just the role and the names, so the message is dropped.
  expect(screen.container.textContent).toBe('');
});

/*
 * Renders a history entry and a data set in a real browser, and checks what users can read and
 * click there. Spies record what the entry reports to its parent component.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StyledButton } from '../buttons/StyledButton';
import { setUpPopupPage } from '../popups/fakePage';
import { DarkBackgroundThemingComp } from '../theming/themeSurfaces';
import { DataSet } from './DataSet';
import { HistoryCard } from './HistoryCard';

setUpPopupPage();

test('an entry of a history reports its id; on a dark surface, what it holds can be read', async () => {
  const [onAttachmentsClick, onDeleteClick] = [vi.fn(), vi.fn()];
  // Both renders share this function, so that `removable` is the only difference between them.
  const mount = (removable: boolean) => (
    <DarkBackgroundThemingComp>
      <HistoryCard
        id="raise"
        title="Pay raised"
        attachmentsCount={2}
        removable={removable}
        onAttachmentsClick={onAttachmentsClick}
        onDeleteClick={onDeleteClick}
      >
        <StyledButton label="Compare" />
      </HistoryCard>
    </DarkBackgroundThemingComp>
  );
  const screen = await render(mount(true));
  await page.getByRole('button', { name: '2 attachments' }).click();
  await page.getByRole('button', { name: 'Delete' }).click();
  // Compares the full lists of calls: each handler ran once, and its only argument was the id, not
  // the click event.
  expect([onAttachmentsClick.mock.calls, onDeleteClick.mock.calls]).toEqual([
    [['raise']],
    [['raise']],
  ]);
  const entry = page.getByRole('group', { name: 'Pay raised' });
  await expect.element(entry).toHaveClass('card', 'card-with-action');
  // The surface around the card is dark, but a button inside the card must not take the colours
  // for dark backgrounds.
  await expect.element(page.getByRole('button', { name: 'Compare' })).not.toHaveClass('m-cm-dark');
  await screen.rerender(mount(false));
  // `query` returns null if nothing matches, so it can prove that the button is gone.
  expect(page.getByRole('button', { name: 'Delete' }).query()).toBeNull();
});

// The type `constructor` is a name that plain objects inherit, so a simple lookup by type would
// find a function for it.
test('a set shows values of every kind, also empty ones, but none that is missing', async () => {
  const screen = await render(
    <DataSet
      isCompact
      items={[
        { type: 'NUMBER', data: 0 },
        { type: 'TEXT', data: false },
        { type: 'TEXT' },
        { type: 'PHONE', data: null },
        { type: 'constructor' as 'TEXT', data: 'x' },
        { type: 'EMAIL', data: 'ioana@example.com' },
      ]}
    />,
  );
  const items = [...screen.container.querySelectorAll('.c-data-set > li')];
  // Six items give five entries. The values 0 and false are shown as text although they are falsy.
  expect(items.map(({ textContent }) => textContent)).toEqual(['0', 'false', '', '', '']);
  // The locator has no name, so this click also requires that the set has exactly one button. The
  // address appears only after it.
  await page.getByRole('button').click();
  await expect.element(page.getByText('ioana@example.com')).toBeVisible();
});

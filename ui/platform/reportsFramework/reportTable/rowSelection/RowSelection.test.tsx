/*
 * Renders the controls for one row and for many rows in a browser and checks them by role, name
 * and state, as users meet them. The tests of a single row use a small stateful parent, while the
 * others pass fixed props and look at what is shown or reported.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { SelectAllState } from '../../model/reportConstants';
import type { RowSelectionMode } from '../../model/reportRecords';
import { HeaderRowSelector } from './HeaderRowSelector';
import { RowSelection } from './RowSelection';

/**
 * RowSelection shows only the `isChecked` it is given, so this parent keeps the state. Its own
 * click handler stands for the row's, to reveal clicks that get through.
 */
function Row({ mode, onRowClick }: { mode: RowSelectionMode; onRowClick?: () => void }) {
  const [isChecked, setIsChecked] = useState(false);
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: stands for a table row that opens on a click.
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for a table row that opens on a click.
    <div onClick={onRowClick}>
      <RowSelection
        reportRowSelectionMode={mode}
        rowDescription="Zoë"
        rowSelectionParams={{ isRowSelectionEnabled: true }}
        isChecked={isChecked}
        onChange={(isTicked) => setIsChecked(isTicked)}
      />
    </div>
  );
}

test.each([
  ['MULTI_SELECT', 'checkbox'],
  ['SINGLE_SELECT', 'radio'],
] as const)(
  'a box of %s is ticked and cleared, keeps the focus, and opens no row',
  async (mode, role) => {
    const onRowClick = vi.fn();
    const screen = await render(<Row mode={mode} onRowClick={onRowClick} />);
    const box = screen.getByRole(role, { name: 'Select Zoë' });
    await box.click();
    await expect.element(box).toBeChecked();
    await expect.element(box).toHaveFocus();
    // Browsers trigger no click when the space bar is pressed on a selected radio button. For
    // SINGLE_SELECT this step therefore relies on the key handler in RowSelectionView, which
    // reports a click that turns `isChecked` from true to false.
    await userEvent.keyboard(' ');
    await expect.element(box).not.toBeChecked();
    await expect.element(box).toHaveFocus();
    expect(onRowClick).not.toHaveBeenCalled();
  },
);

test('what can’t be chosen shows so, and a group has no radio button', async () => {
  // No `rowSelectionParams` are given, which counts as not selectable: the checkbox is disabled
  // but still shows its tick.
  const shared = { isChecked: true, onChange: () => {} };
  const screen = await render(
    <>
      <RowSelection {...shared} reportRowSelectionMode="MULTI_SELECT" />
      <RowSelection {...shared} reportRowSelectionMode="SINGLE_SELECT" isGroup />
    </>,
  );
  await expect.element(screen.getByRole('checkbox')).toBeDisabled();
  await expect.element(screen.getByRole('checkbox')).toBeChecked();
  expect(screen.getByRole('radio').elements()).toEqual([]);
});

test('all pages are chosen from a menu, which tells how many rows that are', async () => {
  const onChange = vi.fn();
  const screen = await render(
    <HeaderRowSelector
      onChange={onChange}
      reportRowSelectionMode="MULTI_SELECT_ALL_PAGES"
      selectAllState="allOnPage"
      rowsOnCurrentPage={0}
      totalRows={1250}
      hasSelectedRows={false}
    />,
  );
  await screen.getByRole('button', { name: 'Select rows' }).click();
  const page = screen.getByRole('menuitemradio', { name: 'Select this page', exact: true });
  await expect.element(page).toHaveAttribute('aria-checked', 'true');
  await expect.element(screen.getByText('Clear selection')).toBeDisabled();
  // `\D?` accepts any thousands separator or none, so both "1,250" and "1250" match.
  await screen.getByText(/^Select all pages \(1\D?250\)$/).click();
  expect(onChange).toHaveBeenCalledWith('allOnReport');
});

// The box is mixed only if some rows are selected and the state isn't 'allOnPage'. So 'none' with
// true gives 'mixed', while 'allOnPage' with true gives a plain tick.
test.each<[SelectAllState, boolean, 'true' | 'false' | 'mixed']>([
  ['none', false, 'false'],
  ['none', true, 'mixed'],
  ['allOnPage', true, 'true'],
])('with %s of the page and some rows: %s, the box above them is %s', async (all, some, seen) => {
  const screen = await render(
    <HeaderRowSelector
      onChange={() => {}}
      reportRowSelectionMode="MULTI_SELECT"
      selectAllState={all}
      hasSelectedRows={some}
    />,
  );
  const box = screen.getByRole('checkbox', { name: 'Select all' }).element() as HTMLInputElement;
  // `indeterminate` is independent of `checked`, so it has to be read first: a mixed box here has
  // `checked` false.
  expect(box.indeterminate ? 'mixed' : String(box.checked)).toBe(seen);
});

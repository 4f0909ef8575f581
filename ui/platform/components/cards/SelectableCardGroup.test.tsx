/*
 * Checks in a real browser which cards a group shows and what it reports when one is pressed. Both
 * tests use the same mixed list of children and the same mock, and differ in the group's mode. The
 * mock never updates `value`, so the group keeps showing the value it was given, and each press is
 * worked out from that same value.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SelectableCard } from './SelectableCard';
import { SelectableCardGroup } from './SelectableCardGroup';

const onChange = vi.fn();
// The tests share one mock, so calls from one would otherwise count in the next.
afterEach(() => void vi.clearAllMocks());

const { SINGLE, MULTI } = SelectableCard.MODES;
/**
 * Mixes both modes, a card without a mode, a disabled card and an element that is no card, so that
 * each test also shows what the group filters out.
 */
const cards = [
  <SelectableCard key="early" name="early" label="Early" supportingText="From six" />,
  <SelectableCard key="late" name="late" label="Late" mode={MULTI} />,
  <SelectableCard key="never" name="never" label="Never" isDisabled />,
  <SelectableCard key="team" name="team" label="Team" mode={SINGLE} />,
  <SelectableCard key="all" name="all" label="All" mode={SINGLE} />,
  <p key="text">Or ask</p>,
];

test('of several answers all are reported, with the pressed one turned over', async () => {
  // No card is named "old". The entry is there to show that the group passes on names it doesn't
  // know.
  const value = { early: true, old: true };
  const screen = await render(
    <SelectableCardGroup label="Shifts" errors={['Choose two.']} value={value} onChange={onChange}>
      {cards}
    </SelectableCardGroup>,
  );
  // The group has no `mode` here and falls back to several answers. "Early" has none either and is
  // kept, while both single-answer cards and the paragraph are gone. The empty filler cells add no
  // text.
  expect(screen.container.querySelector('ul')?.textContent).toBe('EarlyFrom sixLateNever');
  const group = page.getByRole('group', { name: 'Shifts' });
  await expect.element(group).toHaveAccessibleDescription('Choose two.');
  const early = page.getByRole('checkbox', { name: 'Early' });
  await expect.element(early).toBeChecked();
  await expect.element(early).toHaveAccessibleDescription('From six');
  await expect.element(page.getByRole('checkbox', { name: 'Never' })).toBeDisabled();
  // The supporting text is inside the card's label element, so a click on it presses the checkbox.
  await page.getByText('From six').click();
  await page.getByText('Late').click();
  // The second result still has `early: true`, because the first press changed nothing in the
  // `value` prop.
  expect(onChange.mock.calls.map(([, next]) => next)).toEqual([
    { early: false, old: true },
    { ...value, late: true },
  ]);
});

test('of one answer the name is reported; who may only read changes nothing', async () => {
  const mount = (isReadOnly: boolean) => (
    <SelectableCardGroup mode={SINGLE} value="all" isReadOnly={isReadOnly} onChange={onChange}>
      {cards}
    </SelectableCardGroup>
  );
  // The read-only state comes first, so the later check for exactly one call also covers this
  // press.
  const screen = await render(mount(true));
  await page.getByText('Team').click();
  expect(onChange).not.toHaveBeenCalled();
  await screen.rerender(mount(false));
  await page.getByText('Team').click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith(expect.anything(), 'team');
  // The parent hasn't taken over the reported name, so the choice stays with `value`.
  await expect.element(page.getByRole('radio', { name: 'All' })).toBeChecked();
});

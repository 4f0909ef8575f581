/*
 * Checks in a real browser how a button row folds into its popover and unfolds again. The helpers
 * count the items still in the row, so a folded item is one that is missing there. Tests that
 * change the layout wait for a frame before they count, because the row measures itself. The
 * others open the popover of a very narrow row and check its entries, their order and their
 * clicks.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { IconButton } from '../buttons/IconButton';
import { StyledButton } from '../buttons/StyledButton';
import { CollapsibleButtonsGroup } from './CollapsibleButtonsGroup';
import { SplitButton } from './SplitButton';

const { Group, GroupIcons, CollapsibleIcon } = CollapsibleButtonsGroup;
const onComments = vi.fn();
const onApprove = vi.fn();

beforeEach(() => User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } }));

/**
 * Four items in each group, with the split button as one, which makes the eight that the tests
 * count.
 */
const eightButtons = [
  <Group key="approval" title="Approval">
    <SplitButton key="approve" label="Approve" isPrimary onClick={onApprove}>
      <StyledButton label="Approve and lock" />
    </SplitButton>
    <StyledButton key="back" label="Send back" />
    <StyledButton key="forward" label="Forward" />
    <CollapsibleIcon key="comments" titleCollapsed="Comments" countCollapsed={3} unreadCollapsed>
      <IconButton iconName="icon-chat" ariaLabel="Comments (3)" onClick={onComments} />
    </CollapsibleIcon>
  </Group>,
  <Group key="timesheet" title="Timesheet">
    <StyledButton key="copy" label="Copy last week" />
    <StyledButton key="print" label="Print" iconClasses="icon-print" />
    <StyledButton key="export" label="Export" />
    <StyledButton key="history" label="History" />
  </Group>,
];

/**
 * Looked up anew on each call, so it never returns an element from an earlier render.
 */
const getRow = () => document.querySelector('.c-collapsible-group') as HTMLElement;
const countItems = () => getRow().querySelectorAll('.c-collapsible-group__item').length;
/** The button at the end of the row. Split buttons in the row can contain a button of the same name. */
const getMore = () => page.getByRole('button', { name: 'More actions' }).last();
/**
 * The popover button is in the row only if something has folded or the row has fixed popover
 * entries.
 */
const hasMore = () => Boolean(getRow().querySelector('.c-collapsible-group__more'));

/** Waits until the browser has rendered the next frame. */
async function waitForPicture() {
  // Animation frame callbacks run before the browser lays out and paints that frame. The timeout
  // then lets the frame finish, including the resize observers that run after layout.
  await new Promise(requestAnimationFrame);
  await new Promise((resolve) => setTimeout(resolve));
}

test('eight buttons fold away one by one, and return, without a picture that does not fit', async () => {
  const screen = await render(
    <div style={{ width: 1000 }}>
      <CollapsibleButtonsGroup>{eightButtons}</CollapsibleButtonsGroup>
    </div>,
  );
  const box = screen.container.firstElementChild as HTMLElement;
  // Button widths depend on the font, so measuring before it has loaded would give other counts.
  await document.fonts.ready;
  await waitForPicture();
  expect(countItems()).toBe(8);
  expect(hasMore()).toBe(false);

  // From 1000 px down to 60 px in steps of 10, since 1000 - 94 * 10 = 60.
  const widths = Array.from({ length: 95 }, (_, index) => 1000 - index * 10);
  const counts = new Map<number, number>();
  for (const width of widths) {
    box.style.width = `${width}px`;
    await waitForPicture();
    counts.set(width, countItems());
    // The last element is the popover button once something has folded, so this also proves that
    // room was kept for it.
    expect(getRow().lastElementChild?.getBoundingClientRect().right).toBeLessThanOrEqual(
      box.getBoundingClientRect().right,
    );
  }
  // A set keeps the order of first insertion. The steps are thus small enough that each count from
  // 8 to 0 turns up, in falling order.
  expect([...new Set(counts.values())]).toEqual([8, 7, 6, 5, 4, 3, 2, 1, 0]);

  // On the way back, every width must give the same count as before: folding depends on the width
  // alone, not on the direction.
  for (const width of widths.toReversed()) {
    box.style.width = `${width}px`;
    await waitForPicture();
    expect(countItems()).toBe(counts.get(width));
  }
});

test('in the popover, groups keep their titles, icons get names and split buttons their menus', async () => {
  // At 60 px all of the row's items are in the popover.
  await render(
    <div style={{ width: 60 }}>
      <CollapsibleButtonsGroup collapsedChildren={<StyledButton label="Delete" />}>
        {eightButtons}
        <GroupIcons key="more">
          <SplitButton label="Download" isDisabled>
            <StyledButton label="Download all" />
          </SplitButton>
          <IconButton iconName="icon-refresh" ariaLabel="Refresh" isDisabled />
        </GroupIcons>
      </CollapsibleButtonsGroup>
    </div>,
  );
  await getMore().click();
  const texts = () =>
    [...document.querySelectorAll('.actions-container li')].map((item) => item.textContent);
  // The untitled icons are expected before the titled groups, although they come last in the row.
  // The empty text is the entry between the folded items and the fixed one. 'Download all' is
  // missing, as its split button is disabled.
  await vi.waitFor(() =>
    expect(texts()).toEqual([
      'Download',
      'Refresh',
      'Approval',
      'Approve',
      'Approve and lock',
      'Send back',
      'Forward',
      'Comments (3)',
      'Timesheet',
      'Copy last week',
      'Print',
      'Export',
      'History',
      '',
      'Delete',
    ]),
  );
  await expect.element(page.getByRole('menuitem', { name: 'Download' })).toBeDisabled();
  await expect.element(page.getByRole('menuitem', { name: 'Refresh' })).toBeDisabled();
  await page.getByRole('menuitem', { name: 'Comments (3)' }).click();
  expect(onComments).toHaveBeenCalledOnce();
  // Choosing an entry has closed the popover, so it has to be opened again.
  await getMore().click();
  // Without `exact`, 'Approve and lock' would match as well.
  await page.getByRole('menuitem', { name: 'Approve', exact: true }).click();
  expect(onApprove).toHaveBeenCalledOnce();
});

test('what is at work can’t be pressed again once it has folded away', async () => {
  // Shared by both buttons, so a single check covers them.
  const onClick = vi.fn();
  await render(
    <div style={{ width: 60 }}>
      <CollapsibleButtonsGroup>
        <SplitButton label="Pay" aria-busy onClick={onClick}>
          <StyledButton label="Pay and lock" />
        </SplitButton>
        <CollapsibleIcon titleCollapsed="Send">
          <IconButton iconName="icon-send" ariaLabel="Send" aria-busy onClick={onClick} />
        </CollapsibleIcon>
      </CollapsibleButtonsGroup>
    </div>,
  );
  await getMore().click();
  // The popover isn't reopened between the two clicks, so pressing a busy entry must leave it
  // open.
  await page.getByRole('menuitem', { name: 'Send' }).click();
  await page.getByRole('menuitem', { name: 'Pay' }).click();
  expect(onClick).not.toHaveBeenCalled();
  // The menu of a busy split button isn't listed either.
  await expect.element(page.getByText('Pay and lock')).not.toBeInTheDocument();
});

test('a row that was hidden at first folds when it is shown', async () => {
  const mount = (display: string) => (
    <div style={{ width: 300, display }}>
      <CollapsibleButtonsGroup>{eightButtons}</CollapsibleButtonsGroup>
    </div>
  );
  // With `display: none` there is no layout, so neither the row nor its items have a width to
  // measure yet.
  const screen = await render(mount('none'));
  await waitForPicture();
  await screen.rerender(mount('block'));
  await waitForPicture();
  // 300 px is too narrow for eight items but wide enough for at least one. A count of 0 or 8 would
  // mean that the row kept a result from when it was hidden.
  expect(countItems()).toBeGreaterThan(0);
  expect(countItems()).toBeLessThan(8);
});

test('new items are measured, and the owner may know the width', async () => {
  const mount = (width: number, ...labels: string[]) => (
    <CollapsibleButtonsGroup width={width} isHideFromRight>
      {labels.map((label) => (
        <StyledButton key={label} label={label} />
      ))}
    </CollapsibleButtonsGroup>
  );
  // With a given `width` the row has no sizer, so the counts can be read without waiting for a
  // frame.
  const screen = await render(mount(260, 'Save', 'Cancel'));
  expect(countItems()).toBe(2);
  await screen.rerender(mount(260, 'Save', 'Approve all open timesheets', 'Cancel'));
  // Folding goes from the right, so Cancel has to go before the long button does, even though it
  // is short. The popover button adds no text to the row.
  expect(getRow()).toHaveTextContent(/^Save$/);
  await screen.rerender(mount(600, 'Save', 'Approve all open timesheets', 'Cancel'));
  expect(countItems()).toBe(3);
  expect(hasMore()).toBe(false);
});

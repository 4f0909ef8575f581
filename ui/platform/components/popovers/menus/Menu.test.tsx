/*
 * Renders menus in a browser page, drives them with mouse and keys, and compares focus, ARIA
 * roles, texts, sizes and calls with what is expected. The locators `trigger` and `menu` search
 * the page anew whenever they are used, so they can be defined before anything is rendered. Some
 * tests build a menu from React children, such as `timesheetActions` in a `Row`, and others from
 * data, such as `reportMenu`, whose entries can lead to further levels. A menu's entries exist
 * only once its button has been pressed, so the tests press it before they look for them.
 */
import { type MouseEvent, type ReactNode, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { whenPainted } from '../../../core/dom/whenPainted';
import { IconButton } from '../../buttons/IconButton';
import { StyledButton } from '../../buttons/StyledButton';
import { setUpPopupPage } from '../../popups/fakePage';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { Popover } from '../Popover';
import { ActionsPopover } from './ActionsPopover';
import { ActionsPopoverSeparator } from './ActionsPopoverSeparator';
import { FilterActionsPopover } from './FilterActionsPopover';
import { LegacyActionsPopover } from './LegacyActionsPopover';
import { MenuPopover } from './MenuPopover';

setUpPopupPage();
/**
 * Shared by the tests and emptied before each, since some of them compare the whole list of calls,
 * which must not hold those of an earlier test.
 */
const onAction = vi.fn();
const onRowClick = vi.fn();
beforeEach(() => {
  onAction.mockClear();
  onRowClick.mockClear();
});

/**
 * The key is needed because `timesheetActions` is an array. `props` comes last, so it can replace
 * the label or the click handler.
 */
const action = (label: string, props = {}) => (
  <StyledButton key={label} label={label} onClick={() => onAction(label)} {...props} />
);
const trigger = page.getByRole('button', { name: 'Actions' });
const menu = page.getByRole('menu', { name: 'Actions menu' });
/**
 * Entries are told apart by their text, so an entry and a back button with the same label look
 * equal here.
 */
const getFocused = () => document.activeElement?.textContent;

/**
 * React passes clicks up the component tree, so a click that the menu doesn't stop reaches
 * `onRowClick`.
 */
const Row = ({ children }: { children: ReactNode }) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: stands for a table row that opens on a click.
  // biome-ignore lint/a11y/useKeyWithClickEvents: stands for a table row that opens on a click.
  <div onClick={onRowClick}>
    <ActionsPopover ariaLabel="Actions">{children}</ActionsPopover>
  </div>
);
/**
 * Has a disabled action and a separator between enabled ones, so that the tests show that keys
 * pass over both.
 */
const timesheetActions = [
  action('Edit'),
  action('Send', { disabled: true }),
  action('Export', { iconClasses: 'icon-download' }),
  <ActionsPopoverSeparator key="line" />,
  action('Delete'),
];

// Each case starts on "Edit". Down skips the disabled "Send" and lands on "Export"; Up and Tab
// wrap around at the ends. Letters look for the next entry that begins with them: the first "e"
// goes from "Edit" to "Export", the second back to "Edit". "s" changes nothing, as only the
// disabled "Send" would match.
test.each([
  { keys: '{ArrowDown}', focused: 'Export' },
  { keys: '{ArrowUp}', focused: 'Delete' },
  { keys: '{End}', focused: 'Delete' },
  { keys: '{End}{Tab}', focused: 'Edit' },
  { keys: '{Shift>}{Tab}{/Shift}', focused: 'Delete' },
  { keys: '{End}{Home}', focused: 'Edit' },
  { keys: 'd', focused: 'Delete' },
  { keys: 'ee', focused: 'Edit' },
  { keys: 's', focused: 'Edit' },
])('in a menu the keys $keys lead to $focused', async ({ keys, focused }) => {
  await render(<Row>{timesheetActions}</Row>);
  await trigger.click();
  expect(getFocused()).toBe('Edit');
  await userEvent.keyboard(keys);
  expect(getFocused()).toBe(focused);
});

test('an action runs once, closes the menu and leaves the row under it alone', async () => {
  await render(<Row>{timesheetActions}</Row>);
  await trigger.click();
  // Without `force`, the click would wait for the button to become enabled, and time out.
  await menu.getByRole('menuitem', { name: 'Send' }).click({ force: true });
  await expect.element(menu).toBeVisible();
  // End goes to "Delete" and Up passes the separator to "Export". The single call expected below
  // also proves that the press on "Send" ran nothing.
  await userEvent.keyboard('{End}{ArrowUp}{Enter}');
  expect(onAction.mock.calls).toEqual([['Export']]);
  await expect.element(menu).not.toBeInTheDocument();
  await expect.element(trigger).toHaveFocus();
  expect(onRowClick).not.toHaveBeenCalled();
});

test('the second press of a double click leaves the menu open', async () => {
  await render(<Row>{timesheetActions}</Row>);
  await trigger.dblClick();
  await expect.element(menu).toBeVisible();
  // A single press on the button still closes the menu, so the double click has not merely stopped
  // the button from working.
  await trigger.click();
  expect(menu.query()).toBeNull();
});

test('keys go on from the entry under the mouse', async () => {
  await render(<Row>{timesheetActions}</Row>);
  await trigger.click();
  await menu.getByRole('menuitem', { name: 'Export' }).hover();
  // The pointer moves the real focus and not just a highlight, which is why Down continues from
  // "Export" to "Delete".
  expect(getFocused()).toBe('Export');
  await userEvent.keyboard('{ArrowDown}');
  expect(getFocused()).toBe('Delete');
});

test.each([1280, 400])(
  'Escape closes a menu in a popup, and only then the popup (%i px)',
  async (width) => {
    await page.viewport(width, 800);
    await render(<input aria-label="Search" />);
    const search = page.getByRole('textbox', { name: 'Search' });
    // Gives the field the focus before the popup opens, so that there is an element to which the
    // focus can return at the end.
    await search.click();
    const componentElement = (
      <PopupWrapper>
        <Row>{timesheetActions}</Row>
      </PopupWrapper>
    );
    ViewPopupService.showPopup({ componentElement });
    await trigger.click();
    await expect.element(menu).toBeVisible();
    await userEvent.keyboard('{Escape}');
    // Checked without waiting: the first Escape has to remove the menu at once, while the popup
    // with the button stays.
    expect(menu.query()).toBeNull();
    await expect.element(trigger).toHaveFocus();
    await userEvent.keyboard('{Escape}');
    await expect.element(trigger).not.toBeInTheDocument();
    await expect.element(search).toHaveFocus();
    // The viewport keeps its size between tests, so the usual width is set again for those that
    // follow.
    await page.viewport(1280, 800);
  },
);

test('the document hears presses in a popover, since it follows the links in outside markup', async () => {
  const onClick = vi.fn();
  // With `once` the listener removes itself after the first click and doesn't linger in later
  // tests. `isOpen` below shows the popover without a press, so the click on the text is the first
  // one heard.
  document.addEventListener('click', onClick, { once: true });
  await render(
    <Popover label="Rules" isOpen>
      <p>Read more</p>
    </Popover>,
  );
  await page.getByText('Read more').click();
  expect(onClick).toHaveBeenCalledOnce();
});

test('separators after the last action go, and a menu without actions is not drawn', async () => {
  // The children are Edit, line, Delete, line, nothing, line. Only the line between the two
  // actions may remain, because the empty child doesn't count as an action.
  const line = <ActionsPopoverSeparator />;
  const screen = await render(
    <Row>
      {action('Edit')}
      {line}
      {action('Delete')}
      {line}
      {null}
      {line}
    </Row>,
  );
  await trigger.click();
  expect(menu.getByRole('separator').elements()).toHaveLength(1);
  await screen.rerender(
    <Row>
      {null}
      {line}
    </Row>,
  );
  // Only an empty child and a separator are left, so the button goes as well, and not just the
  // list.
  expect(trigger.query()).toBeNull();
});

test('a filter marks its chosen option, and reports another one', async () => {
  const options = [
    { value: 'open', name: 'Open' },
    { value: 'closed', name: 'Closed' },
  ];
  // Holds the selection as a real page would, so that a choice comes back to the popover as a new
  // `selectedItem`.
  const Filter = () => {
    const [selectedItem, setSelectedItem] = useState({ value: 'open', name: 'Open' });
    return (
      <FilterActionsPopover
        options={options}
        selectedItem={selectedItem}
        onFilterChange={(_event, option) => setSelectedItem(option)}
      />
    );
  };
  await render(<Filter />);
  await page.getByRole('button', { name: 'Open' }).click();
  // Looks the option up at each call, so it can be used again after the menu was closed and
  // reopened.
  const isChecked = (name: string) =>
    page.getByRole('menuitemradio', { name }).element().getAttribute('aria-checked');
  expect([isChecked('Open'), isChecked('Closed')]).toEqual(['true', 'false']);
  await page.getByRole('menuitemradio', { name: 'Closed' }).click();
  // The button is named after the selected option, so finding it as "Closed" already shows that
  // the choice was reported.
  await page.getByRole('button', { name: 'Closed' }).click();
  expect([isChecked('Open'), isChecked('Closed')]).toEqual(['false', 'true']);
});

test('beside a filter’s options actions stay actions', async () => {
  const options = ['Open', 'Closed'].map((name) => ({ name, value: name }));
  await render(
    <Row>
      {FilterActionsPopover.renderButtons({
        options,
        selectedItem: { name: 'Open', value: 'Open' },
        onFilterChange: () => {},
      })}
      <ActionsPopoverSeparator />
      {action('Delete')}
    </Row>,
  );
  await trigger.click();
  // The separator ends the choice: the two options before it become radio items, while "Delete"
  // after it stays a plain entry without a checked state.
  expect(menu.getByRole('menuitemradio').elements()).toHaveLength(2);
  const remove = menu.getByRole('menuitem', { name: 'Delete' });
  await expect.element(remove).not.toHaveAttribute('aria-checked');
});

// Only the first letter of an entry changes: "van der Berg" becomes "Van der Berg", not "Van Der
// Berg". The entries are a plain button, one with an icon, a link and a button with children, as
// the style has to reach them all.
test.each([
  [true, ['Edit it', 'Copy it', 'Read more', 'Van der Berg']],
  [false, ['edit it', 'copy it', 'read more', 'van der Berg']],
])(
  'all entries of a menu are written alike, capitalized: %s',
  async (isCapitalizeItems, labels) => {
    await render(
      <ActionsPopover ariaLabel="Actions" isCapitalizeItems={isCapitalizeItems}>
        {action('edit it')}
        {action('copy it', { iconClasses: 'icon-copy' })}
        <a href="#more">read more</a>
        <StyledButton>van der Berg</StyledButton>
      </ActionsPopover>,
    );
    await trigger.click();
    const entries = menu.getByRole('menuitem').elements() as HTMLElement[];
    // biome-ignore lint/performance/useDomNodeTextContent: only `innerText` includes the style sheet's capital letters.
    expect(entries.map(({ innerText }) => innerText)).toEqual(labels);
  },
);

/**
 * Describes an entry as data; `MenuView` creates the component from it.
 */
const item = (label: string) => ({
  component: StyledButton,
  props: { label, onClick: () => onAction(label) },
});
/**
 * Entries with `children` have no component and lead to a level, which is identified by the `key`
 * in their props. The levels are the first one, "export" and, inside that, "more".
 */
const reportMenu = [
  item('Refresh'),
  {
    props: { key: 'export', label: 'Export' },
    children: [item('PDF'), { props: { key: 'more', label: 'More' }, children: [item('XML')] }],
  },
  item('Print'),
];

test('keys lead into the levels of a menu and back to where one came from', async () => {
  await render(<MenuPopover ariaLabel="Actions" menuItems={reportMenu} />);
  await trigger.click();
  // Each step goes on from where the last one ended. Right on "Refresh" does nothing, as it leads
  // nowhere. Inside a level, the focus starts on its back button, which has the label of the entry
  // that led there. Going back focuses that entry itself.
  const steps = [
    ['{ArrowRight}{ArrowLeft}', 'Refresh'],
    ['{ArrowDown}{ArrowRight}', 'Export'],
    ['{End}{ArrowRight}', 'More'],
    ['{ArrowLeft}', 'More'],
    ['{ArrowLeft}', 'Export'],
  ] as const;
  for (const [keys, focused] of steps) {
    await userEvent.keyboard(keys);
    // Waits until the menu's previous level has slid away, since keys have no effect before.
    await vi.waitFor(() => {
      expect(page.getByRole('menu').elements()).toHaveLength(1);
      // The text alone would not be enough: "More" has the focus both before and after the fourth
      // step, first as the back button and then as the entry.
      expect(getFocused()).toBe(focused);
    });
  }
});

test('a menu is as high as its level, also after entries are added, and gets no narrower', async () => {
  const wide = item('Deliver to everybody who works on Sundays');
  const screen = await render(<MenuPopover menuItems={[wide, ...reportMenu]} />);
  await page.getByRole('button').click();
  const level = page.getByRole('menu');
  // The parent of the list is the element whose height and minimum width the menu sets.
  const getWidth = () => level.element().parentElement?.offsetWidth;
  const expectHeight = async () => {
    // The menu gets its size just before the browser paints it.
    await whenPainted();
    await vi.waitFor(() => {
      // Two lists exist while one level slides away, and `element()` fails when it finds more than
      // one.
      expect(level.elements()).toHaveLength(1);
      const list = level.element() as HTMLElement;
      expect(list.parentElement?.offsetHeight).toBe(list.offsetHeight);
    });
  };
  // Measured while the long entry is there. It is missing from the later renders, so an equal
  // width then shows that the menu kept its size.
  const width = getWidth();
  await expectHeight();
  // Four entries become five, so the height has to follow the list although it may already be
  // fixed.
  await screen.rerender(<MenuPopover menuItems={[...reportMenu, item('Share'), item('Sort')]} />);
  await expectHeight();
  expect(getWidth()).toBe(width);
  await page.getByRole('menuitem', { name: 'Export' }).click();
  await expectHeight();
  expect(getWidth()).toBe(width);
});

test('the keys go on in a menu whose entry goes as it is pressed', async () => {
  function Loaded() {
    const [isLoaded, setIsLoaded] = useState(false);
    const load = (event: MouseEvent) => {
      // Otherwise the click would go on to `finishAction` around the levels, which closes the menu
      // before the new entries appear.
      event.stopPropagation();
      setIsLoaded(true);
    };
    const tryAgain = { component: StyledButton, props: { label: 'Try again', onClick: load } };
    return <MenuPopover ariaLabel="Actions" menuItems={isLoaded ? reportMenu : [tryAgain]} />;
  }
  await render(<Loaded />);
  await trigger.click();
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(getFocused()).toBe('Refresh'));
});

test('ways to other levels are no choices', async () => {
  // The class "selected" is what `setMenuRoles` looks for when it turns a group of actions into
  // radio items.
  const choice = (label: string, buttonClasses = '') => ({
    component: StyledButton,
    props: { label, buttonClasses },
  });
  const views = { props: { key: 'views', label: 'Views' }, children: [choice('A', 'selected')] };
  await render(
    <MenuPopover ariaLabel="Actions" menuItems={[choice('Table', 'selected'), views]} />,
  );
  await trigger.click();
  await expect.element(page.getByRole('menuitemradio', { name: 'Table' })).toBeChecked();
  await page.getByRole('menuitem', { name: 'Views' }).click();
  await expect.element(page.getByRole('menuitemradio', { name: 'A' })).toBeChecked();
  // This is now the back button of the level. It stays a plain entry although "A" beside it is
  // selected.
  await expect.element(page.getByRole('menuitem', { name: 'Views' })).toBeVisible();
});

test('a menu is as wide as its longest text, and an icon after an action indents no other', async () => {
  const subLabel = 'A text that says why this does not work';
  const props = { rightIcon: 'icon-email-schedule', children: 'Send', modifiers: 'btn-iconed' };
  const send = { component: IconButton, props: { ...props, buttonClasses: 'm-icon-last' } };
  const views = {
    props: { key: 'views', label: 'Views of the report', subLabel },
    children: [send],
  };
  // "Send" is both in the first level and in the one below, but only the first is rendered, so its
  // text is found once.
  await render(<MenuPopover ariaLabel="Actions" menuItems={[views, send]} />);
  await trigger.click();
  const text = page.getByText(subLabel).element();
  const menuWidth = page.getByRole('menu').element().getBoundingClientRect().width;
  // A range measures the text itself, whereas its element could be stretched to the width of the
  // menu.
  const range = document.createRange();
  range.selectNodeContents(text);
  expect(menuWidth - range.getBoundingClientRect().width).toBeLessThan(32);
  const getLeft = (label: string) => page.getByText(label).element().getBoundingClientRect().left;
  // Both labels start at the same place, so the icon after "Send" reserves no room in front of the
  // texts.
  expect(getLeft('Send')).toBe(getLeft('Views of the report'));
});

test('a press in a menu changes the level, or runs an action and closes it', async () => {
  await render(<MenuPopover ariaLabel="Actions" menuItems={reportMenu} />);
  await trigger.click();
  await page.getByRole('menuitem', { name: 'Export' }).click();
  await page.getByRole('menuitem', { name: 'PDF' }).click();
  // The press on "Export" only changed the level: it ran no action and left the menu open for the
  // press on "PDF".
  expect(onAction.mock.calls).toEqual([['PDF']]);
  expect(page.getByRole('menu').query()).toBeNull();
  await expect.element(trigger).toHaveFocus();
});

test('the older menu closes for a press on its button or elsewhere, and for Escape', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  await render(
    <>
      <LegacyActionsPopover label="Actions">{timesheetActions}</LegacyActionsPopover>
      <p style={{ marginTop: 300 }}>Timesheet</p>
    </>,
  );
  const entry = page.getByRole('menuitem', { name: 'Export' });
  // The action comes last and is the only way that may call `onAction`, so the single call
  // expected below shows that the other three ran nothing.
  const ways = [
    () => trigger.click(),
    () => page.getByText('Timesheet').click(),
    () => userEvent.keyboard('{Escape}'),
    () => entry.click(),
  ];
  for (const closeMenu of ways) {
    // Opens the menu again in each round. Had it stayed open, this press would close it and the
    // next check would fail.
    await trigger.click();
    await expect.element(entry).toBeVisible();
    // Puts the focus inside the menu, so that closing has to deal with a focused entry that
    // disappears.
    (entry.element() as HTMLElement).focus();
    await closeMenu();
    await expect.element(entry).not.toBeInTheDocument();
  }
  expect(onAction.mock.calls).toEqual([['Export']]);
  await expect.element(trigger).toHaveFocus();
});

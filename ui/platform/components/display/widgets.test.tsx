/*
 * Covers the smaller display components in a real browser, mostly with one test each, through what
 * a user or screen reader would meet: roles, names, texts, classes and sizes. Some looks depend on
 * the company's feature toggles, which tests set on the shared `User` before rendering. The hooks
 * undo this and the mocks after each test.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { NavixLogo } from '../icons/NavixLogo';
import { ButtonsTabs } from './ButtonsTabs';
import { Carousel } from './Carousel';
import { HtmlContent } from './HtmlContent';
import { NoData } from './NoData';
import { ShowMoreBox } from './ShowMoreBox';
import { StateIconButton } from './StateIconButton';
import { StyledIcon } from './StyledIcon';
import { Tag } from './Tag';

// Keeps the errors of renders that are expected to throw out of the output. `void` stops Vitest
// from taking the returned spy for a cleanup function.
beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => {
  vi.restoreAllMocks();
  // `User` is shared by all tests here, so toggles left in place would change the looks in later
  // ones.
  User.set({ company: undefined });
});

test('a tag says its label, or what its kind says', async () => {
  const screen = await render(
    <>
      <Tag label="Draft" modifiers="m-small" />
      <Tag modifiers={['m-predefined']} />
      <Tag modifiers={{ 'm-predefined': true, 'm-open': true }} />
    </>,
  );
  expect([...screen.container.children].map((tag) => tag.textContent)).toEqual([
    'Draft',
    'New',
    'Open',
  ]);
  // A tag needs either a label or `m-predefined`. Neither and both are errors.
  await expect(render(<Tag />)).rejects.toThrow('should contain a label');
  await expect(render(<Tag label="x" modifiers="m-predefined" />)).rejects.toThrow('any label');
});

// The mark of the chosen tab is `m-primary` with the toggle and `active` without it.
test.each([
  [['ENABLE_VISUAL_REFRESH_STYLES'], 'm-primary'],
  [[], 'active'],
])('the chosen tab is marked and stays under %j', async (toggles, mark) => {
  User.set({ company: { toggles } });
  const onTabChange = vi.fn();
  const screen = await render(
    <ButtonsTabs selectedTab="week" onTabChange={onTabChange}>
      <ButtonsTabs.Tab id="week">Week</ButtonsTabs.Tab>
      <ButtonsTabs.Tab id="month">Month</ButtonsTabs.Tab>
    </ButtonsTabs>,
  );
  const week = screen.getByRole('button', { name: 'Week', pressed: true });
  const month = screen.getByRole('button', { name: 'Month', pressed: false });
  await expect.element(week).toHaveClass(mark);
  await expect.element(month).not.toHaveClass(mark);
  await week.click();
  await month.click();
  // Clicking the chosen tab reports nothing, so "month" is the one call although two tabs were
  // clicked.
  expect(onTabChange.mock.calls).toEqual([['month']]);
});

test('a carousel pages through what its owner holds', async () => {
  const onPrev = vi.fn();
  const screen = await render(
    <Carousel title="July" onPrev={onPrev} isNextDisabled carouselClasses="mine" className="too" />,
  );
  await screen.getByRole('button', { name: 'Go to previous' }).click();
  expect(onPrev).toHaveBeenCalledTimes(1);
  await expect.element(screen.getByRole('button', { name: 'Go to next' })).toBeDisabled();
  // Compares the whole class attribute, so both class props have to arrive, in this order and with
  // nothing added.
  expect(screen.container.firstElementChild?.className).toBe('mine too');
});

test('outside markup shows its harmless part only', async () => {
  const { container } = await render(
    <>
      <HtmlContent content="<b onclick='x()'>a</b><script>x()</script>" containerTag="div" />
      <HtmlContent content="" />
    </>,
  );
  // The script element and the `onclick` attribute are gone, while the `b` element stays. Empty
  // content leaves no container behind, or a second element would follow.
  expect(container.innerHTML).toBe('<div class="c-html-content"><b>a</b></div>');
});

test('a state button shows what waits behind it', async () => {
  const screen = await render(
    <>
      <StateIconButton iconName="icon-note" counter={3} unread title="Notes" />
      <StateIconButton iconName="icon-note" counter={0} title="None" />
    </>,
  );
  // The button's name comes from its content, the number 3, which takes precedence over the title.
  await expect.element(screen.getByRole('button', { name: '3' })).toHaveClass('m-unread');
  // A counter of 0 must not leave a "0" in the button, which would happen if the number itself
  // were rendered.
  expect(screen.getByRole('button').last().element().textContent).toBe('');
});

test('a styled icon takes its colours from tokens, and its name from the icon', async () => {
  const { container } = await render(
    <StyledIcon icon="icon-clip" iconColor="qnt_sys_color_info" modifiers="m-info" />,
  );
  const field = container.firstElementChild as HTMLElement;
  // The title falls back to the icon's name, and the token's name has been resolved to a real
  // colour.
  expect([field.title, field.style.color]).toEqual(['icon-clip', 'rgb(28, 95, 168)']);
});

test('each logo has a gradient of its own', async () => {
  const { container } = await render(
    <>
      <NavixLogo />
      <NavixLogo iconName={NavixLogo.NAMES.SECONDARY} modifiers="m-large" />
    </>,
  );
  const gradients = [...container.querySelectorAll('linearGradient')].map(({ id }) => id);
  const fills = [...container.querySelectorAll('g')].map((group) => group.getAttribute('fill'));
  // A `url(#id)` reference finds the first element with that id in the document, so logos with
  // equal ids would share one gradient.
  expect(new Set(gradients).size).toBe(2);
  expect(fills).toEqual(gradients.map((id) => `url(#${id})`));
});

test('a warning keeps its icon in every look', async () => {
  // Each `render` returns a container of its own, so the query can't find the icon of the previous
  // look.
  for (const toggles of [[], ['ENABLE_INLINE_MESSAGES_STYLES']]) {
    User.set({ company: { toggles } });
    const { container } = await render(<NoData isWarning message="x" />);
    expect(container.querySelector('i')).toHaveClass('icon-attention-filled');
  }
});

test('a long text is folded until it is asked for; a short one has no button', async () => {
  const mount = (height: number) => (
    <ShowMoreBox>
      <div style={{ height }}>Rules</div>
    </ShowMoreBox>
  );
  const screen = await render(mount(1000));
  const box = screen.container.firstElementChild as HTMLElement;
  await screen.getByRole('button', { name: 'Show more' }).click();
  // The expanded box holds the full 1000 px of content and the button as well.
  expect(box.offsetHeight).toBeGreaterThan(1000);
  await screen.getByRole('button', { name: 'Show less' }).click();
  expect(box.offsetHeight).toBeLessThan(300);
  // The box is collapsed again at this point, which matters because an expanded one doesn't
  // measure. Content of 50 px no longer overflows, so the button goes away.
  await screen.rerender(mount(50));
  // Retries until the observer has reported, which happens some time after the new render.
  await expect.element(screen.getByRole('button')).not.toBeInTheDocument();
});

test('who searches hears that nothing was found; who opens an empty page isn’t told twice', async () => {
  // Searches the whole document, since `announce` appends its live region to the body, outside the
  // rendered container.
  const findSpoken = (text: string) =>
    [...document.querySelectorAll('[aria-live]')].some(({ textContent }) => textContent === text);
  const mount = (text: string) => (
    <>
      <input aria-label="Search" />
      <NoData message={text} />
    </>
  );
  const screen = await render(mount('There are no notes.'));
  // Moves the focus into the field before the text changes, because `useEmptyAnswer` announces a
  // text only while a field is focused.
  await screen.getByRole('textbox').click();
  await screen.rerender(mount('Nothing was found.'));
  // Waits, because `announce` fills the region after a pause of 100 ms.
  await vi.waitFor(() => expect(findSpoken('Nothing was found.')).toBe(true));
  // The first message was there before the field had the focus, so it was noted as known without
  // being announced.
  expect(findSpoken('There are no notes.')).toBe(false);
});

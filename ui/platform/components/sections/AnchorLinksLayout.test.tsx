/*
 * Drives the layout of sections in a real browser at phone, desktop and very wide window sizes,
 * and reads the result back from the page. Two helpers turn the DOM into lists of titles, one by
 * row and one by open section, to compare before and after a click, a resize or a rerender. Tests
 * often take one layout through several steps, each of which builds on the state left by the last.
 */
import { type ComponentProps, createRef, type FunctionComponent, useRef, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { JumpToEvents } from '../../core/events/JumpToEvents';
import { FormControl, type FormControlHandle } from '../formControls/control/FormControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { AnchorLinksLayout, type AnchorLinksLayoutHandle } from './AnchorLinksLayout';

const { Section } = AnchorLinksLayout;
type Props = ComponentProps<typeof AnchorLinksLayout>;

const TITLES = ['Person', 'Address', 'Job', 'Pay'];

/** Sections with an uncontrolled field each. */
const Record = ({ titles = TITLES, ...props }: Props & { titles?: readonly string[] }) => (
  <AnchorLinksLayout {...props}>
    {titles.map((title) => (
      <Section key={title} name={title} title={title}>
        <label>
          Note on {title}
          <input />
        </label>
      </Section>
    ))}
  </AnchorLinksLayout>
);

const readRows = () =>
  [...document.querySelectorAll('.l-anchor-links__sections-row')].map((row) =>
    [...row.querySelectorAll('h2')].map((title) => title.textContent).join(' '),
  );

/**
 * Waits until the page itself reports the new width, as the steps that follow read a layout that
 * depends on it.
 */
const resize = async (width: number) => {
  await page.viewport(width, 800);
  await vi.waitFor(() => expect(window.innerWidth).toBe(width));
};
// The tests share one window, so a width left behind would change the columns or folding in the
// next test.
afterEach(() => resize(1280));

// At 2560 px three columns fit. Once Person takes two of them, Address fills the row and Job moves
// to the next one with its field. The field is uncontrolled, so a remount would empty it.
test('what is typed in a tile outlives a wider neighbour, and a narrower window the caret, too', async () => {
  await resize(2560);
  const screen = await render(<Record isMultiColumnLayout isResizable />);
  expect(readRows()).toEqual(['Person Address Job', 'Pay']);
  await screen.getByRole('button', { name: 'Job' }).click();
  const field = screen.getByLabelText('Note on Job');
  await userEvent.type(field, 'half a sentence');

  await screen.getByRole('button', { name: 'Adjust size' }).first().click();
  await screen.getByRole('button', { name: 'Wider' }).click();
  expect(readRows()).toEqual(['Person Address', 'Job Pay']);
  await expect.element(field).toHaveValue('half a sentence');

  await userEvent.type(field, ' more{ArrowLeft}{ArrowLeft}');
  // Holds the node itself, so that the focus check below fails if a new input takes its place.
  const input = field.element() as HTMLInputElement;
  await resize(1600);
  await vi.waitFor(() => expect(readRows()).toEqual(TITLES));
  expect(document.activeElement).toBe(input);
  // 'half a sentence' has 15 characters and ' more' adds 5; two steps left from 20 put the caret
  // at 18.
  expect([input.value, input.selectionStart]).toEqual(['half a sentence more', 18]);
});

// The paragraph starts below 900 px of filler. Scrolling the page moves tile and paragraph
// together, so comparing their edges shows whether the tile's own contents were scrolled.
test('a jump to something in a tile also scrolls the tile', async () => {
  await resize(2560);
  const layout = createRef<AnchorLinksLayoutHandle>();
  const group = createRef<HTMLParagraphElement>();
  await render(
    <AnchorLinksLayout ref={layout} isMultiColumnLayout isResizable isControlledSectionSize>
      <Section title="Person" size={{ h: 3, w: 1 }}>
        <div style={{ height: 900 }} />
        <p ref={group}>Children</p>
        <div style={{ height: 900 }} />
      </Section>
      <Section title="Job" />
    </AnchorLinksLayout>,
  );
  const elemWithinItemRef = { current: { getDomElement: () => group.current } };
  await layout.current?.scrollToItem(0, { elemWithinItemRef });
  const tile = document.querySelector('.l-anchor-links-section')?.getBoundingClientRect();
  const top = group.current?.getBoundingClientRect().top;
  expect(top).toBeGreaterThan(tile?.top ?? 0);
  expect(top).toBeLessThan(tile?.bottom ?? 0);
});

/**
 * Sections that can't be collapsed don't get m-collapsed, so they count as open here.
 */
const readOpen = () =>
  [...document.querySelectorAll('.l-anchor-links-section:not(.m-collapsed) h2')].map(
    (title) => title.textContent,
  );

test('sections fold in accordions, columns and on phones only, and their state waits meanwhile', async () => {
  const screen = await render(<Record isShowExpandAllSections />);
  const buttons = screen.getByRole('button');
  expect(readOpen()).toEqual(TITLES);
  expect(buttons.elements()).toEqual([]);

  await screen.rerender(<Record isShowExpandAllSections isAccordionView isExpandMenu />);
  expect(readOpen()).toEqual(['Person']);
  await screen.getByRole('button', { name: 'Job' }).click();
  await screen.getByRole('button', { name: 'Person' }).click();
  expect(readOpen()).toEqual(['Job']);
  await expect.element(screen.getByLabelText('Note on Person')).not.toBeVisible();

  // Job remains the stored choice while the plain layout shows everything, and it applies again
  // once 639 px makes the sections collapsible.
  await screen.rerender(<Record />);
  expect(readOpen()).toEqual(TITLES);
  await resize(639);
  await vi.waitFor(() => expect(readOpen()).toEqual(['Job']));
  // A collapsible layout has no menu without isExpandMenu, which the last rerender dropped.
  await expect.element(screen.getByRole('link', { name: 'Job' })).not.toBeInTheDocument();

  // The layout stores which positions are expanded, so "Pay" is expanded in the position of "Job".
  await screen.rerender(<Record titles={['Address', 'Job', 'Pay']} />);
  expect(readOpen()).toEqual(['Pay']);
});

test('one button opens all sections, then folds them, and does so again while some are open', async () => {
  const onChange = vi.fn();
  const screen = await render(
    <Record
      isAccordionView
      isExpandMenu
      isShowExpandAllSections
      onChangeIsAllWidgetExpanded={onChange}
    />,
  );
  await screen.getByRole('button', { name: 'Expand all sections' }).click();
  expect(readOpen()).toEqual(TITLES);
  // Folding one section by hand neither turns the button back to 'Expand all sections' nor calls
  // onChange, which hears only of the two presses on that button.
  await screen.getByRole('button', { name: 'Job' }).click();
  await screen.getByRole('button', { name: 'Collapse all sections' }).click();
  expect(readOpen()).toEqual([]);
  expect(onChange.mock.calls).toEqual([[true], [false]]);
  await expect.element(screen.getByRole('button', { name: 'Expand all sections' })).toBeVisible();
});

// The owner doesn't answer the callback with a new isExpanded, so Job stays open after the press.
// Person has no handler, and pressing it changes nothing; by then one error has been logged. At
// 639 px the owner's values no longer count, and the layout's own state has the first section
// open.
test('an owner keeps which sections are open, except on phones', async () => {
  const onChange = vi.fn();
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const screen = await render(
    <AnchorLinksLayout isAccordionView controlledExpandCollapse="desktop_mode_only">
      <Section title="Person" />
      <Section title="Job" name="job" isExpanded onChangeIsExpanded={onChange} />
    </AnchorLinksLayout>,
  );
  expect(readOpen()).toEqual(['Job']);
  await screen.getByRole('button', { name: 'Job' }).click();
  expect(onChange.mock.calls).toEqual([[false, 'job']]);
  await screen.getByRole('button', { name: 'Person' }).click();
  expect(readOpen()).toEqual(['Job']);
  expect(error).toHaveBeenCalledTimes(1);
  error.mockRestore();

  await resize(639);
  await vi.waitFor(() => expect(readOpen()).toEqual(['Person']));
});

test('Save opens the folded section in which something is wrong', async () => {
  function Form() {
    const form = useRef<FormControlHandle>(null);
    return (
      <FormControl ref={form}>
        <AnchorLinksLayout>
          <Section title="Person">
            <TextInputControl name="name" label="Name" value="Amélie" required />
          </Section>
          <Section title="Job">
            <TextInputControl name="job" label="Job title" value="" required />
          </Section>
        </AnchorLinksLayout>
        <button type="button" onClick={() => form.current?.focus(true)}>
          Save
        </button>
      </FormControl>
    );
  }
  // At this width the sections fold and only the first starts open, so the empty required field is
  // hidden when Save is pressed.
  await resize(360);
  const screen = await render(<Form />);
  expect(readOpen()).toEqual(['Person']);
  await screen.getByRole('button', { name: 'Save' }).click();
  await expect.element(screen.getByLabelText('Job title')).toHaveFocus();
  expect(readOpen()).toEqual(['Person', 'Job']);
});

test('an owner who places the menu itself gets one that follows the sections', async () => {
  const focusElsewhere = vi.fn();
  JumpToEvents.subscribe('SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS', focusElsewhere);
  const exposed = vi.fn();
  function Workspace({ titles }: { titles: string[] }) {
    const [Menu, setMenu] = useState<FunctionComponent | null>();
    const expose: Props['onExposeBoundComponents'] = (pieces) => {
      exposed(pieces && Boolean(pieces.JUMP_TO));
      // The wrapping function is needed because React would call a bare component function as an
      // updater instead of storing it.
      setMenu(() => pieces?.JUMP_TO);
    };
    return (
      <>
        <aside>{Menu && <Menu />}</aside>
        <Record
          isAccordionView
          boundComponents={['JUMP_TO']}
          onExposeBoundComponents={expose}
          titles={titles}
        />
      </>
    );
  }
  const screen = await render(<Workspace titles={['Person', 'Job']} />);
  const links = screen.getByRole('complementary').getByRole('link');
  await expect.element(links.nth(1)).toHaveTextContent('Job');
  await links.nth(1).click();
  await vi.waitFor(() => expect(document.activeElement?.id).toBe('anchor-links-section-1'));
  expect(readOpen()).toEqual(['Person', 'Job']);

  // From the focused section, Tab passes the expand button and the field and reaches the link back
  // to the menu, which Enter follows.
  await userEvent.keyboard('{Tab}{Tab}{Tab}{Enter}');
  await expect.element(links.nth(1)).toHaveFocus();
  await screen.rerender(<Workspace titles={['Person']} />);
  await expect.element(links).not.toBeInTheDocument();
  expect(focusElsewhere).not.toHaveBeenCalled();
  await screen.unmount();
  // Here true stands for an object with a menu, undefined for no object and false for an object
  // without a menu. Three calls in all show that the new expose function of each render doesn't
  // cause another one.
  expect(exposed.mock.calls).toEqual([[true], [undefined], [false]]);
  JumpToEvents.unsubscribe('SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS', focusElsewhere);
});

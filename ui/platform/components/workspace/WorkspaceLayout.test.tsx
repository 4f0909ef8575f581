/*
 * Checks the workspace layout in a real browser, by resizing the window and then clicking and
 * pressing keys. Each test renders `Workspace`, which owns the state that a page would own: the
 * layout reports a toggle, `Workspace` stores it, and the new props flow back into the side
 * columns. The tests cover the width at which icons become columns, the focus in an opened
 * section, jumps within the page, and the sticky columns' start and end.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { JumpToEvents } from '../../core/events/JumpToEvents';
import { stickyElements } from '../../core/scrolling/stickyElements';
import { WorkspaceLayout } from './WorkspaceLayout';

const { Left, Main, Right } = WorkspaceLayout;

/**
 * Read while the module loads, before a test resizes the window, so that `afterEach` can restore
 * the size.
 */
const { innerWidth, innerHeight } = window;
afterEach(async () => {
  vi.restoreAllMocks();
  await page.viewport(innerWidth, innerHeight);
});

function Workspace({ isExpanded = false }) {
  // One state serves both side columns, so toggling either of them expands or collapses the two
  // together.
  const [isOpen, setIsOpen] = useState(isExpanded);
  const [isFirstOpen, setIsFirstOpen] = useState(false);
  const side = { isExpanded: isOpen, onToggle: () => setIsOpen(!isOpen) };
  return (
    <div style={{ position: 'relative', height: 600 }}>
      <WorkspaceLayout>
        <Left {...side}>
          <Left.SubSection
            id={1}
            title="People"
            icon="icon-team"
            isExpanded={isFirstOpen}
            onToggle={(change) => setIsFirstOpen(change.isExpanded)}
          >
            <button type="button">Zoë</button>
            <button type="button">Jan</button>
          </Left.SubSection>
          <Left.SubSection id={2} title="Places" icon="icon-location">
            Store 12
          </Left.SubSection>
        </Left>
        <Main>
          <div style={{ textAlign: 'end' }}>
            <button type="button">Main</button>
          </div>
        </Main>
        <Right {...side}>
          <Right.SubSection id={3} title="Notes" icon="icon-note">
            Thursday
          </Right.SubSection>
          <Right.SubSection id={4} title="Files" icon="icon-clip">
            No files
          </Right.SubSection>
        </Right>
      </WorkspaceLayout>
    </div>
  );
}

/**
 * Without `exact`, a name would also match as a part of longer names and in another case.
 */
const getButton = (name: string) => page.getByRole('button', { name, exact: true });

test('wide windows show folding items in columns, others icons', async () => {
  // 1200 is the smallest width that counts as wide.
  await page.viewport(1200, 800);
  await render(<Workspace isExpanded />);
  await expect.element(getButton('Zoë')).not.toBeInTheDocument();
  await getButton('People').click();
  await expect.element(getButton('Zoë')).toBeVisible();
  // "Thursday" is in the first section on the right, which is always expanded. The second is collapsed.
  await expect.element(page.getByText('Thursday')).toBeVisible();
  // Icons are rendered at every width, but queries by role skip hidden elements, so a missing
  // button means a hidden icon.
  await expect.element(getButton('Notes')).not.toBeInTheDocument();
  await expect.element(page.getByText('No files')).not.toBeVisible();

  // One pixel less is narrow: the columns turn into icons although `isOpen` is still true.
  await page.viewport(1199, 800);
  await expect.element(getButton('Notes')).toBeVisible();
  await expect.element(getButton('Zoë')).not.toBeInTheDocument();

  // In narrow windows, icons open the side column's sections. A wide window closes an open section.
  await getButton('People').click();
  await expect.element(page.getByRole('dialog')).toBeVisible();
  // Widening makes an effect in the layout clear the open section's id. The later return to 1199
  // shows that it stays cleared.
  await page.viewport(1200, 800);
  await expect.element(getButton('Notes')).not.toBeInTheDocument();
  await page.viewport(1199, 800);
  // Waits for the icons first. Otherwise the next check could pass while the wide layout is still
  // there.
  await expect.element(getButton('Notes')).toBeVisible();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('an icon opens its item as a dialog, which keeps the focus and gives it back', async () => {
  await page.viewport(1000, 800);
  await render(<Workspace />);
  await getButton('People').click();
  const dialog = page.getByRole('dialog', { name: 'People' });
  await expect.element(dialog.getByRole('button', { name: 'Close' })).toHaveFocus();
  // Going back from the first button, "Close", wraps around to the last one, "Jan". Tab then wraps
  // forwards again.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
  await expect.element(getButton('Jan')).toHaveFocus();
  await userEvent.keyboard('{Tab}');
  await expect.element(getButton('Close')).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(getButton('People')).toHaveFocus();
  await expect.element(dialog).not.toBeInTheDocument();

  // Another section's icon opens that section instead. Its own icon and clicks elsewhere close it.
  await getButton('People').click();
  // "Files" is on the other side of the page. Both sides share one open id, so 4 replaces 1.
  await getButton('Files').click();
  await expect.element(page.getByRole('dialog', { name: 'Files' })).toBeVisible();
  await expect.element(dialog).not.toBeInTheDocument();
  await getButton('Files').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await getButton('People').click();
  // `textAlign: 'end'` puts this button far from the left section, which could otherwise cover it
  // and block the click.
  await getButton('Main').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('a jump to a section of the page closes the menu that it began in', async () => {
  await page.viewport(500, 800);
  await render(<Workspace />);
  await getButton('People').click();
  await expect.element(page.getByRole('dialog')).toBeVisible();
  JumpToEvents.collapseJumpToPanel();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // The left column answers this by focusing its first focusable item, here the icon of its first
  // section.
  JumpToEvents.focusExternalLink();
  await expect.element(getButton('People')).toHaveFocus();
});

test('columns stay in sight while the page scrolls, for as long as they are there', async () => {
  // Must come before rendering, since the columns start their timers in an effect. Other clocks
  // stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const release = vi.fn();
  const makeSticky = vi.spyOn(stickyElements, 'makeSticky').mockReturnValue(release);
  const screen = await render(<Workspace />);
  // Exactly the delay after which the columns become sticky.
  vi.advanceTimersByTime(1000);
  vi.useRealTimers();
  // One call for each side column, as both have sections.
  expect(makeSticky).toHaveBeenCalledTimes(2);
  await screen.unmount();
  expect(release).toHaveBeenCalledTimes(2);
});

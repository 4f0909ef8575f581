/*
 * Renders accordion items in a browser and checks how they open and which classes they get. The
 * first test gives one item real state and the other a mere mock, which shows that an item reports
 * clicks but never opens by itself. The second sets the company's toggles on the shared `User`
 * before rendering, and compares the item's whole class list.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Accordion } from './Accordion';

// `User` outlives a test, so toggles left in it would change the look of items rendered later.
afterEach(() => User.set({ company: undefined }));

test('the owner decides what is open; the whole header asks for it', async () => {
  const onToggle = vi.fn();
  const onPrint = vi.fn();
  function Sections() {
    const [isOpen, setIsOpen] = useState(false);
    return (
      <Accordion>
        <Accordion.Item
          title="Time"
          height={0.5}
          isExpanded={isOpen}
          onToggle={setIsOpen}
          toolbar={
            <button type="button" onClick={onPrint}>
              Print
            </button>
          }
        >
          38:30 hours
        </Accordion.Item>
        <Accordion.Item title="Pay" isKeepCollapsedContent onToggle={onToggle}>
          Statements
        </Accordion.Item>
      </Accordion>
    );
  }
  const screen = await render(<Sections />);
  const time = screen.getByRole('listitem').first();
  await expect.element(time).toHaveStyle({ flexBasis: 'auto' });
  expect(screen.getByText('38:30 hours').elements()).toHaveLength(0);
  // The body of Pay stays mounted but hidden, while that of Time isn't in the page at all.
  await expect.element(screen.getByText('Statements')).not.toBeVisible();

  await screen.getByRole('button', { name: 'Time' }).click();
  await expect.element(screen.getByText('38:30 hours')).toBeVisible();
  // The height of 0.5 counts only while the section is open: 0.5 * 100 gives 50%, and before the
  // click it was 'auto'.
  await expect.element(time).toHaveStyle({ flexBasis: '50%' });
  await screen.getByRole('button', { name: 'Print' }).click();
  expect(onPrint).toHaveBeenCalledTimes(1);

  const header = document.querySelectorAll('.c-accordion-item__header')[1];
  const { right, top } = header?.getBoundingClientRect() ?? new DOMRect();
  // Both calls use viewport coordinates, so this clicks whatever lies near the header's right end,
  // far from the arrow and the title.
  (document.elementFromPoint(right - 30, top + 20) as HTMLElement).click();
  expect(onToggle.mock.calls).toEqual([[true]]);
  // The mock doesn't change `isExpanded`, so the body stays hidden although the click was
  // reported.
  await expect.element(screen.getByText('Statements')).not.toBeVisible();
});

test.each([
  [['ENABLE_VISUAL_REFRESH_STYLES'], 'c-accordion-item m-auto-height m-with-icon'],
  [[], 'c-accordion-item m-separator m-auto-height m-widget'],
])('an icon changes the look under %j', async (toggles, classes) => {
  User.set({ company: { toggles } });
  const { container } = await render(
    <Accordion.Item
      title="Pay"
      titleIcon={{ name: 'icon-pay' }}
      height={0}
      isAddSeparators
      isWidget
      onToggle={() => {}}
    />,
  );
  expect(container.querySelector('.icon-pay')).not.toBeNull();
  expect(container.firstElementChild?.className).toBe(classes);
});

/*
 * Checks in a real browser which tab TabsSet opens and what may change that. The tests share three
 * tabs, each with a field in its panel. A panel takes its name from its tab, so finding a panel by
 * name tells which tab is open.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Tab, TabsSet } from './TabsSet';

const tabs = ['Mail', 'People', 'Format'].map((label) => (
  <Tab
    key={label}
    id={label}
    label={label}
    trackingId={label}
    inlineMessages={label === 'People' ? [{ type: 'error', message: 'Choose one.' }] : []}
  >
    <input aria-label={`${label} field`} />
  </Tab>
));
const panel = (name: string) => page.getByRole('tabpanel', { name });

test('a press or an arrow key shows another panel, and its messages', async () => {
  const onChange = vi.fn();
  const mount = (selectedTab: string) => (
    <TabsSet selectedTab={selectedTab} onChange={onChange}>
      {tabs}
    </TabsSet>
  );
  // No tab has this id, so the first one opens.
  const screen = await render(mount('unknown'));
  await expect.element(panel('Mail')).toBeVisible();
  await page.getByRole('tab', { name: 'People' }).click();
  await expect.element(panel('People')).toBeVisible();
  await expect.element(page.getByText('Choose one.')).toBeVisible();
  // The click left the focus on People. The first press opens Format and the second wraps round to
  // Mail, each with a call of onChange.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}');
  await expect.element(panel('Mail')).toBeVisible();
  expect(onChange.mock.calls.flat()).toEqual(['People', 'Format', 'Mail']);
  // The prop now differs from the one stored with the choice, so it overrides the user's Mail.
  await screen.rerender(mount('Format'));
  await expect.element(panel('Format')).toBeVisible();
});

test('who has to stay can look at the tabs, but not change them', async () => {
  const onChange = vi.fn();
  await render(
    <TabsSet canTabChange={false} onChange={onChange}>
      {tabs}
    </TabsSet>,
  );
  await page.getByRole('tab', { name: 'Format' }).click();
  // The focus still moves, to Mail and then to People, because rovingFocusKeyDown runs before
  // select, which returns early here.
  await userEvent.keyboard('{Home}{ArrowRight}');
  await expect.element(page.getByRole('tab', { name: 'People' })).toHaveFocus();
  await expect.element(panel('Mail')).toBeVisible();
  expect(onChange).not.toHaveBeenCalled();
});

test('a tab that comes later takes nothing from the one that is open', async () => {
  const [mail, people, format] = tabs;
  const mount = (...shown: typeof tabs) => <TabsSet selectedTab="Mail">{shown}</TabsSet>;
  if (!mail || !people || !format) throw new Error('Tabs are missing.');
  // Mail is absent, so People opens and its id is stored. When Mail arrives, selectedTab is
  // unchanged and the stored id still wins. The panel keeps its key, so its field isn't mounted
  // anew and the typed text survives.
  const screen = await render(mount(people, format));
  await page.getByRole('textbox', { name: 'People field' }).fill('Ana');
  await screen.rerender(mount(mail, people, format));
  await expect.element(page.getByRole('textbox', { name: 'People field' })).toHaveValue('Ana');
});

test('of many tabs the selected one is in sight', async () => {
  const mount = (selectedTab: string) => (
    <div style={{ width: 160 }}>
      <TabsSet selectedTab={selectedTab}>{tabs}</TabsSet>
    </div>
  );
  const screen = await render(mount('Format'));
  const isInSight = (name: string) => {
    const tab = page.getByRole('tab', { name }).element().getBoundingClientRect();
    const strip = page.getByRole('tablist').element().getBoundingClientRect();
    // A pixel of tolerance absorbs fractional positions.
    return tab.left > strip.left - 1 && tab.right < strip.right + 1;
  };
  expect(isInSight('Format')).toBe(true);
  // Tests the scroll back to the left: for a tab that starts 120 px before the strip, reveal adds
  // -160, and the browser stops at 0.
  await screen.rerender(mount('Mail'));
  expect(isInSight('Mail')).toBe(true);
});

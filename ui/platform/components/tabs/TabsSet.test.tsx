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
  const draw = (selectedTab: string) => (
    <TabsSet selectedTab={selectedTab} onChange={onChange}>
      {tabs}
    </TabsSet>
  );
  const screen = await render(draw('unknown'));
  await expect.element(panel('Mail')).toBeVisible();
  await page.getByRole('tab', { name: 'People' }).click();
  await expect.element(panel('People')).toBeVisible();
  await expect.element(page.getByText('Choose one.')).toBeVisible();
  await userEvent.keyboard('{ArrowRight}{ArrowRight}');
  await expect.element(panel('Mail')).toBeVisible();
  expect(onChange.mock.calls.flat()).toEqual(['People', 'Format', 'Mail']);
  await screen.rerender(draw('Format'));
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
  await userEvent.keyboard('{Home}{ArrowRight}');
  await expect.element(page.getByRole('tab', { name: 'People' })).toHaveFocus();
  await expect.element(panel('Mail')).toBeVisible();
  expect(onChange).not.toHaveBeenCalled();
});

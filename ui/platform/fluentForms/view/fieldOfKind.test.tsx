/*
 * Browser tests of what a field or section shows while its code is loading, when loading fails and
 * when rendering throws. Spies on `FieldRendererRegistry` stand in for a slow or broken
 * connection, while the components are really rendered, so that texts, retries and heights can be
 * checked.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import { FieldRendererRegistry } from '../kinds/FieldRendererRegistry';
import { FieldOfKind } from './FieldOfKind';
import { WidgetContent } from './WidgetContent';

// The spies sit on the shared console and registry, so one left in place would leak into the next
// test.
afterEach(() => void vi.restoreAllMocks());

test('a field whose code doesn’t arrive offers another try', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // Only the first call is rejected. The next one reaches the real `load`, so the second try
  // brings the actual field.
  const load = vi.spyOn(FieldRendererRegistry, 'load').mockRejectedValueOnce(new Error('offline'));
  const field = build.newSSNInput().setName('ssn').setLabel('Number');
  await render(<FieldOfKind fieldModel={field.toPlainObject()} />);
  await expect.element(page.getByText('This field couldn’t be loaded.')).toBeVisible();
  expect(log).toHaveBeenCalledTimes(1);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByLabelText('Number')).toBeVisible();
  // One call for the first rendering and one for the click.
  expect(load).toHaveBeenCalledTimes(2);
});

test('a field that nobody draws leaves no trace', async () => {
  const field = build.newMultiSelectPersonaTypeLookup().setName('x').toPlainObject();
  const { container } = await render(<FieldOfKind fieldModel={field} />);
  // Not even an empty wrapper element may remain, since it could take up space in a layout.
  expect(container.childElementCount).toBe(0);
});

test('a field that can’t be drawn fails in its own place, and can be tried again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Read each time `component` renders, so clearing it before the click lets the second try
  // succeed.
  let isBroken = true;
  const component = () => {
    if (isBroken) throw new Error('broken');
    return 'Drawn by the page';
  };
  const broken = build.newCustomComponent({ component }).setName('custom').toPlainObject();
  // A working neighbour, which has to stay visible while the other field fails.
  const other = build.newTextInput().setName('city').setLabel('City').toPlainObject();
  await render([broken, other].map((node) => <FieldOfKind key={node.name} fieldModel={node} />));
  await expect.element(page.getByText('This field couldn’t be loaded.')).toBeVisible();
  await expect.element(page.getByLabelText('City')).toBeVisible();
  isBroken = false;
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByText('Drawn by the page')).toBeVisible();
});

test('a section has the height of its fields while they are on their way', async () => {
  vi.spyOn(FieldRendererRegistry, 'isLoaded').mockReturnValue(false);
  // This promise never settles, so the section keeps its placeholders while it is measured.
  vi.spyOn(FieldRendererRegistry, 'load').mockReturnValue(new Promise(() => {}));
  const names = ['city', 'street', 'floor', 'door'].map((name) =>
    build.newTextInput().setName(name),
  );
  // An address takes the space of six fields.
  const fields = [...names, build.newAddress().setName('home')];
  const widget = build.newWidget().setName('address').setFields(fields).toPlainObject();
  // The width is part of the test: placeholders side by side in a wide container would need less
  // height.
  const { container } = await render(
    <div style={{ width: 300 }}>
      <WidgetContent widgetModel={widget} onChangeFieldModel={vi.fn()} />
    </div>,
  );
  // Four text inputs and an address that counts as six make ten places, each at least 64 pixels
  // high, or 640 in all.
  expect(container.offsetHeight).toBeGreaterThanOrEqual(10 * 64);
});

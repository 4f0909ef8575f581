import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import { FieldRendererRegistry } from '../kinds/FieldRendererRegistry';
import { FieldOfKind } from './FieldOfKind';

afterEach(() => void vi.restoreAllMocks());

test('a field whose code doesn’t arrive offers another try', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const load = vi.spyOn(FieldRendererRegistry, 'load').mockRejectedValueOnce(new Error('offline'));
  const field = build.newSSNInput().setName('ssn').setLabel('Number');
  await render(<FieldOfKind fieldModel={field.toPlainObject()} />);
  await expect.element(page.getByText('This field couldn’t be loaded.')).toBeVisible();
  expect(log).toHaveBeenCalledTimes(1);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByLabelText('Number')).toBeVisible();
  expect(load).toHaveBeenCalledTimes(2);
});

test('a field that nobody draws leaves no trace', async () => {
  const field = build.newMultiSelectPersonaTypeLookup().setName('x').toPlainObject();
  const { container } = await render(<FieldOfKind fieldModel={field} />);
  expect(container.childElementCount).toBe(0);
});

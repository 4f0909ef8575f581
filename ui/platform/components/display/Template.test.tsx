/*
 * Checks how `Template` fills its placeholders, and which children and names it rejects with an
 * error.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Template } from './Template';

const { Parameter } = Template;
// Silences the errors that React logs when a render throws. `void` matters, since Vitest would
// call a returned function, such as the spy, as a cleanup.
beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => vi.restoreAllMocks());

test('components stand in their places', async () => {
  const { container } = await render(
    <Template template="{name} took {amount} of {total}, {name}! {no-place} {}">
      <Parameter name="name">Old</Parameter>
      <Parameter name="name">
        <b>Zoë</b>
      </Parameter>
      <Parameter name="amount">{2}</Parameter>
    </Template>,
  );
  // The later `name` parameter replaces the earlier one and fills both places. `{total}` has no
  // parameter and vanishes, while `{no-place}` and `{}` stay, because `\w+` matches neither a
  // hyphen nor an empty name.
  expect(container.innerHTML).toBe('<b>Zoë</b> took 2 of , <b>Zoë</b>! {no-place} {}');
});

test('anything but named parameters is refused', async () => {
  await expect(render(<Template template="{a}">text</Template>)).rejects.toThrow(
    'Template should contain only TemplateParameter children',
  );
  await expect(render(<Parameter name="">x</Parameter>)).rejects.toThrow(
    'Template parameter should have obligatory name parameter',
  );
});

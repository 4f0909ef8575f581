/*
 * Lays out a real page with a wrong field 2000 pixels down and checks where `focusField` leaves
 * the focus and the label.
 */
import { expect, test } from 'vitest';
import { focusField } from './focusField';

test.each([
  ['a page', ''],
  ['a part of it that scrolls sideways', 'overflow: auto clip'],
])('a wrong field far down is brought into view with its label, in %s', async (_place, style) => {
  // The block below the field leaves enough room to scroll the label to the top of the 300 pixel
  // high layout.
  document.body.innerHTML = `
    <div id="_layout" style="height: 300px; overflow: hidden auto">
      <div style="${style}; width: 400px">
        <div style="width: 900px; height: 2000px"></div>
        <div class="c-form-control"><label>Phone</label><br /><input /></div>
        <div style="height: 2000px"></div>
      </div>
    </div>`;
  const input = document.querySelector('input');
  await focusField(input);
  expect(document.activeElement).toBe(input);
  const { top } = document.querySelector('label')?.getBoundingClientRect() ?? {};
  const layout = document.getElementById('_layout')?.getBoundingClientRect();
  expect(top).toBeGreaterThanOrEqual(layout?.top ?? 0);
  expect(top).toBeLessThan((layout?.top ?? 0) + 50);
});

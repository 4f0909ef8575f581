/*
 * Checks that markup yields its text without running anything.
 */
import { expect, test } from 'vitest';
import { escapeHTML } from './escapeHTML';

test.each([
  ['Fish &amp; <b>chips</b>', 'Fish & chips'],
  ['a<img src=x onerror="window.ran = true">b', 'ab'],
  ['<script>window.ran = true</script>', 'window.ran = true'],
])('the text of %s', async (markup, text) => {
  expect(escapeHTML(markup)).toBe(text);
  // Gives the image's error handler time to run, if the image were loaded.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(window).not.toHaveProperty('ran');
});

/*
 * Checks in a real browser that copying a text works within a click and leaves the page as it was,
 * and that image copying is refused in the Android shell.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { ClipboardService } from './ClipboardService';
import { fakeShell } from './fakeShell';

test('a click copies a text and keeps the focus', async () => {
  const button = document.createElement('button');
  button.textContent = 'Copy link';
  document.body.append(button);
  const copied: [string, boolean][] = [];
  // The event fires inside `copyText`, while the text is still selected, so its entry comes before
  // the answer.
  document.addEventListener('copy', () => {
    copied.push([String(document.getSelection()), true]);
  });
  button.addEventListener('click', () => {
    copied.push(['answer', ClipboardService.copyText('https://a.example/?q=é')]);
  });
  await page.getByRole('button', { name: 'Copy link' }).click();
  expect(copied).toEqual([
    ['https://a.example/?q=é', true],
    ['answer', true],
  ]);
  expect(document.activeElement).toBe(button);
  expect(document.querySelector('textarea')).toBeNull();
  button.remove();
});

test('the shell on Android copies no pictures', () => {
  expect(ClipboardService.canCopyImg()).toBe(true);
  // The same browser could copy images a line earlier; only the shell makes the difference.
  fakeShell('android');
  expect(ClipboardService.copyImg(new Blob())).toBe(false);
});

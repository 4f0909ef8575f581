/*
 * Compares the colours kept in code with those of the style sheets, so that a change on one side
 * alone fails. It also covers names that have no colour.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { stackTraceLogger } from '../../core/errors/stackTraceLogger';
import { getColorTokenByName } from './tokensUtils';

const previous = globalThis.__TOVU_DEBUG__;

// The debug flag is global, so a changed value would otherwise reach later tests.
afterEach(() => {
  globalThis.__TOVU_DEBUG__ = previous;
});

test.each([
  ['qnt_sys_color_success', '--color-success'],
  ['qnt_sys_color_warning', '--color-warning'],
  ['qnt_sys_color_info', '--color-info'],
  ['qnt_sys_color_important', '--color-error'],
  ['qnt_sys_color_iconBg_success', '--color-success-surface'],
  ['qnt_sys_color_iconBg_warning', '--color-warning-surface'],
  ['qnt_sys_color_iconBg_info', '--color-info-surface'],
  ['qnt_sys_color_iconBg_important', '--color-error-surface'],
  ['qnt_sys_color_surface_light', '--color-surface'],
])('%s is the colour of the style sheets', (name, property) => {
  const styles = getComputedStyle(document.documentElement);
  // This compares text, not colours: `#fff` and `#ffffff` would count as different.
  expect(getColorTokenByName(name)).toBe(styles.getPropertyValue(property));
});

test('an empty name has no colour; an unknown one is reported', () => {
  globalThis.__TOVU_DEBUG__ = false;
  const log = vi.spyOn(stackTraceLogger, 'log').mockImplementation(() => {});
  expect(getColorTokenByName('')).toBe('');
  expect(log).not.toHaveBeenCalled();
  // Plain objects inherit a `toString` member, so this name shows that inherited members don't
  // pass as colours.
  expect(getColorTokenByName('toString')).toBeUndefined();
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

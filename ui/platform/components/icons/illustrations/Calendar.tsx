/*
 * Draws a calendar page. The days are dots 15 units apart across and 12 down, with a gap at (70,
 * 76) for the circle of the marked day.
 */
import { cast, dark, illustration, line, main, pale, white } from './illustration';

export const Calendar = illustration(
  'calendar',
  <>
    <rect {...cast} x="26" y="30" width="72" height="70" rx="10" />
    <rect {...white} x="26" y="30" width="72" height="70" rx="10" />
    <path {...main} d="M26 52V40a10 10 0 0 1 10-10h52a10 10 0 0 1 10 10v12Z" />
    <path {...line(dark)} d="M44 24v12M80 24v12" />
    <path {...line(pale, 8)} d="M55 64h0M70 64h0M85 64h0M40 76h0M55 76h0M85 76h0M40 88h0M55 88h0" />
    <circle {...main} cx="70" cy="76" r="8" />
  </>,
);

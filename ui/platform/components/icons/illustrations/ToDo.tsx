/*
 * Draws a clipboard with three ticked entries. Ticks and lines share the heights 50, 66 and 82, so
 * an entry can only be moved by changing both paths.
 */
import { cast, dark, illustration, light, line, main, white } from './illustration';

export const ToDo = illustration(
  'to-do',
  <>
    <rect {...cast} x="30" y="26" width="64" height="76" rx="9" />
    <rect {...main} x="30" y="26" width="64" height="76" rx="9" />
    <rect {...white} x="37" y="34" width="50" height="61" rx="4" />
    <rect {...dark} x="48" y="20" width="28" height="14" rx="5" />
    <path {...line(main)} d="m44 50 3 3 6-6M44 66l3 3 6-6M44 82l3 3 6-6" />
    <path {...line(light)} d="M62 50h16M62 66h16M62 82h10" />
  </>,
);

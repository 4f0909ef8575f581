/*
 * Draws a calculator. Most keys are lines of no length, which only round or square line caps make
 * visible; the longer lines are double keys.
 */
import { cast, illustration, light, line, main, pale, white } from './illustration';

export const Calculator = illustration(
  'calculator',
  <>
    <rect {...cast} x="34" y="22" width="56" height="80" rx="10" />
    <rect {...main} x="34" y="22" width="56" height="80" rx="10" />
    <rect {...white} x="42" y="30" width="40" height="18" rx="4" />
    <path {...line(light)} d="M68 39h7" />
    <path {...line(pale, 10)} d="M47 61h0M62 61h0M47 76h0M62 76h0M47 91h15" />
    <path {...line(light, 10)} d="M77 61h0M77 76v15" />
  </>,
);

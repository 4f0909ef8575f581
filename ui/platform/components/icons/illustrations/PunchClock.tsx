/*
 * Draws a time clock with a card below it. The card comes first, so that the clock covers its top
 * from 60 to 78 and casts a shadow on it.
 */
import { cast, dark, illustration, light, line, main, white } from './illustration';

export const PunchClock = illustration(
  'punch-clock',
  <>
    <rect {...cast} x="40" y="60" width="44" height="48" rx="5" />
    <rect {...white} x="40" y="60" width="44" height="48" rx="5" />
    <path {...line(light)} d="M50 88h8M66 88h8M50 98h8" />
    <rect {...cast} x="26" y="18" width="72" height="60" rx="10" />
    <rect {...main} x="26" y="18" width="72" height="60" rx="10" />
    <path {...line(dark)} d="M38 69h48" />
    <circle {...white} cx="62" cy="42" r="18" />
    <path {...line(main)} d="M62 32v10l6 5" />
  </>,
);

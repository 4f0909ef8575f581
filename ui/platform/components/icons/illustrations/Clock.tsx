/*
 * Draws a clock. The radii 40 and 31 leave a rim of 9 units, and one bent line forms both hands.
 */
import { cast, dark, illustration, light, line, main, white } from './illustration';

export const Clock = illustration(
  'clock',
  <>
    <circle {...cast} cx="62" cy="62" r="40" />
    <circle {...main} cx="62" cy="62" r="40" />
    <circle {...white} cx="62" cy="62" r="31" />
    <path {...line(light)} d="M62 38v2M62 84v2M38 62h2M84 62h2" />
    <path {...line(dark)} d="M62 46v16l11 8" />
  </>,
);

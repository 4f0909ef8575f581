/*
 * Draws a microphone on a stand. The holder's arc reaches its lowest point at y = 58 + 28 = 86,
 * which is where the stem begins.
 */
import { cast, dark, illustration, light, line, main, shade } from './illustration';

export const Microphone = illustration(
  'microphone',
  <>
    <rect {...cast} x="45" y="18" width="34" height="58" rx="17" />
    <path {...line(dark, 5)} d="M34 54v4a28 28 0 0 0 56 0v-4M62 86v16M46 102h32" />
    <rect {...main} x="45" y="18" width="34" height="58" rx="17" />
    <path {...shade} d="M67 19a17 17 0 0 1 12 16v24a17 17 0 0 1-12 16c5-16 5-40 0-56Z" />
    <path {...line(light)} d="M54 38h8M54 48h8M54 58h8" />
  </>,
);

/*
 * Draws a contact book. The index tabs start at x = 88, under the cover's edge at 90, so the cover
 * has to be painted after them.
 */
import { cast, illustration, light, line, main, shade, white } from './illustration';

export const Contact = illustration(
  'contact',
  <>
    <rect {...cast} x="28" y="24" width="62" height="76" rx="8" />
    <path {...line(light, 10)} d="M88 40h7M88 58h7M88 76h7" />
    <rect {...main} x="28" y="24" width="62" height="76" rx="8" />
    <path {...shade} d="M28 32a8 8 0 0 1 8-8h4v76h-4a8 8 0 0 1-8-8Z" />
    <circle {...white} cx="65" cy="51" r="9" />
    <path {...white} d="M49 80a16 16 0 0 1 32 0Z" />
  </>,
);

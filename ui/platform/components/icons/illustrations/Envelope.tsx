/*
 * Draws a closed envelope. The flap is painted last, over the lower fold, and the light rectangle
 * shows at the sides.
 */
import { cast, illustration, light, main, white } from './illustration';

export const Envelope = illustration(
  'envelope',
  <>
    <rect {...cast} x="20" y="33" width="84" height="60" rx="10" />
    <rect {...light} x="20" y="33" width="84" height="60" rx="10" />
    <path {...white} d="m23 89 33-30a9 9 0 0 1 12 0l33 30a10 10 0 0 1-7 4H30a10 10 0 0 1-7-4Z" />
    <path {...main} d="M21 39a10 10 0 0 1 9-6h64a10 10 0 0 1 9 6L69 70a10 10 0 0 1-14 0Z" />
  </>,
);

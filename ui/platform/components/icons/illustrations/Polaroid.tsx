/*
 * Draws a photo of a landscape. One group turns everything by 6 degrees about 62,62, so the shapes
 * keep upright coordinates and the shadow turns with them.
 */
import { cast, dark, illustration, light, main, white } from './illustration';

export const Polaroid = illustration(
  'polaroid',
  <g transform="rotate(-6 62 62)">
    <rect {...cast} x="30" y="22" width="64" height="78" rx="6" />
    <rect {...white} x="30" y="22" width="64" height="78" rx="6" />
    <rect {...light} x="37" y="29" width="50" height="48" rx="3" />
    <circle {...white} cx="72" cy="43" r="6" />
    <path {...main} d="m37 66 14-16a4 4 0 0 1 6 0l22 27H40a3 3 0 0 1-3-3Z" />
    <path {...dark} d="m62 77 10-12a4 4 0 0 1 6 0l9 9a3 3 0 0 1-3 3Z" />
  </g>,
);

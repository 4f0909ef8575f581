/*
 * Draws a wrapped gift. The lid hides the lower end of the bow, and the shaded strip comes last to
 * darken both box and ribbon below the lid.
 */
import { dark, illustration, light, line, main, shade, shadow, soft, white } from './illustration';

export const Gift = illustration(
  'gift',
  <>
    <path {...soft(shadow)} transform="translate(6 6)" d="M29 49h66v10h-6v40H35V59h-6Z" />
    <path {...line(dark, 5)} d="M62 46c-16 1-26-5-23-13s18-4 23 13c5-17 20-21 23-13s-7 14-23 13Z" />
    <path {...light} d="M32 60h60v36a6 6 0 0 1-6 6H38a6 6 0 0 1-6-6Z" />
    <rect {...main} x="26" y="46" width="72" height="16" rx="5" />
    <path {...white} d="M56 46h12v56H56Z" />
    <path {...shade} d="M32 62h60v5H32Z" />
  </>,
);

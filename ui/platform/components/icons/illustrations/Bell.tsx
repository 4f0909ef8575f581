/*
 * Draws a bell with a round badge. The clapper precedes the body, which ends at y = 90 and so
 * hides the upper half of the circle.
 */
import { cast, dark, illustration, light, line, main, shade, white } from './illustration';

const body =
  'M62 28a27 27 0 0 1 27 27v15l8 12c2 4 0 8-4 8H31c-4 0-6-4-4-8l8-12V55a27 27 0 0 1 27-27Z';

export const Bell = illustration(
  'bell',
  <>
    <path {...cast} d={body} />
    <circle {...dark} cx="62" cy="90" r="10" />
    <path {...line(main, 8)} d="M62 24v8" />
    <path {...main} d={body} />
    <path {...shade} d="M72 30c9 4 17 13 17 25v15l8 12c2 4 0 8-4 8H74c6-16 6-42-2-60Z" />
    <circle {...white} cx="90" cy="38" r="14" />
    <circle {...light} cx="90" cy="38" r="10" />
  </>,
);

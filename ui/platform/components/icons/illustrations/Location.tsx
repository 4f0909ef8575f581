/*
 * Draws a marker on a folded map. The two white panels and the pale one between them share their
 * edges at x = 49 and 75, and the marker's tip is at (62, 88).
 */
import { illustration, main, pale, shade, shadow, soft, white } from './illustration';

export const Location = illustration(
  'location',
  <>
    <path
      {...soft(shadow)}
      transform="translate(6 6)"
      d="m24 74 25-8 26 8 25-8v28l-25 8-26-8-25 8Z"
    />
    <path {...soft(white)} d="m24 74 25-8v28l-25 8ZM75 74l25-8v28l-25 8Z" />
    <path {...soft(pale)} d="m49 66 26 8v28l-26-8Z" />
    <path {...main} d="M62 88C46 70 38 60 38 46a24 24 0 0 1 48 0c0 14-8 24-24 42Z" />
    <path {...shade} d="M70 23c10 3 16 13 16 23 0 14-8 24-24 42 14-24 20-44 8-65Z" />
    <circle {...white} cx="62" cy="46" r="10" />
  </>,
);

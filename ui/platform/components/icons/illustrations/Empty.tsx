/*
 * Draws an open, empty box. The faces and the opening meet at (62, 66), and the flaps come last
 * because the front ones hang over the side faces.
 */
import { dark, half, illustration, light, main, shadow, soft, white } from './illustration';

export const Empty = illustration(
  'empty',
  <>
    <path {...soft(shadow)} d="M62 108 104 90V64Z" />
    <path {...soft(dark)} d="m62 36 36 15-36 15-36-15Z" />
    <path {...soft(light)} d="m26 51 36 15v37L26 88Z" />
    <path {...soft(main)} d="M98 51 62 66v37l36-15Z" />
    <path {...soft(white)} d="m26 51 36 15-11 13-36-15ZM26 51l36-15-9-12-36 15Z" />
    <path {...soft(half)} d="M98 51 62 66l11 13 36-15ZM98 51 62 36l9-12 36 15Z" />
  </>,
);

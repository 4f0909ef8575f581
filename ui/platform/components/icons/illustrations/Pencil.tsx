/*
 * Draws a tilted pencil above a short line. The shadow lies outside the pencil's group and repeats
 * its rotation, because inside the group its offset of 6 and 6 would be rotated too.
 */
import { dark, illustration, light, line, main, shade, shadow, soft, white } from './illustration';

export const Pencil = illustration(
  'pencil',
  <>
    <path {...line(light)} d="M54 100h38" />
    <path
      {...soft(shadow, 2)}
      transform="translate(72 66) rotate(45)"
      d="M-10-44h20v66L0 44l-10-22Z"
    />
    <g transform="translate(66 60) rotate(45)">
      <path {...soft(white, 2)} d="M-10 20 0 44l10-24Z" />
      <path {...soft(dark, 2)} d="M-3 37h6l-3 7Z" />
      <path {...light} d="M-12-38a8 8 0 0 1 8-8h8a8 8 0 0 1 8 8v6h-24Z" />
      <path {...white} d="M-12-32h24v7h-24Z" />
      <path {...main} d="M-12-25h24v47h-24Z" />
      <path {...shade} d="M4-25h8v47H4Z" />
    </g>
  </>,
);

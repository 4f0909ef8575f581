/*
 * Draws an airplane around the origin, so that one rotation by 45 degrees points its nose up and
 * to the right.
 */
import { dark, illustration, line, main, pale, shadow, soft, white } from './illustration';

/**
 * The shadow joins both outlines in one path; the airplane fills them separately.
 */
const hull = 'M0-44c6 0 8 10 8 18v42L4 40h-8l-4-24v-42c0-8 2-18 8-18Z';
const wings = 'M0-14 40 10v8L0 10-40 18v-8ZM0 24l15 9v6L0 36l-15 3v-6Z';

export const Airplane = illustration(
  'airplane',
  <>
    <path {...soft(shadow, 2)} transform="translate(70 71) rotate(45)" d={wings + hull} />
    <g transform="translate(61 61) rotate(45)">
      <path {...soft(main, 2)} d={wings} />
      <path {...white} d={hull} />
      <path {...pale} d="M0-44c6 0 8 10 8 18v42L4 40H0Z" />
      <path {...line(dark)} d="M-3-28h6" />
    </g>
  </>,
);

/*
 * Draws a newspaper with a second page behind the first. The `cast` path outlines both pages
 * together, while the white page is painted over the light one and curls out at its lower right.
 */
import { cast, illustration, light, line, main, pale, white } from './illustration';

export const News = illustration(
  'news',
  <>
    <path
      {...cast}
      d="M32 26h44a8 8 0 0 1 8 8v12h8a8 8 0 0 1 8 8v38a8 8 0 0 1-8 8H32a8 8 0 0 1-8-8V34a8 8 0 0 1 8-8Z"
    />
    <path {...light} d="M78 46h14a8 8 0 0 1 8 8v38a8 8 0 0 1-16 0Z" />
    <path
      {...white}
      d="M32 26h44a8 8 0 0 1 8 8v58a8 8 0 0 0 8 8H32a8 8 0 0 1-8-8V34a8 8 0 0 1 8-8Z"
    />
    <path {...line(main, 6)} d="M36 40h36" />
    <rect {...main} x="34" y="52" width="18" height="18" rx="4" />
    <path {...line(light)} d="M61 55h11M61 67h11" />
    <path {...line(pale)} d="M36 80h36M36 90h24" />
  </>,
);

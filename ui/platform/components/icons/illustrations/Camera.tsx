/*
 * Draws a camera. The band spans the body exactly, from x = 20 to 104, and the lens is painted
 * later, so it interrupts the band.
 */
import { cast, dark, illustration, light, line, main, white } from './illustration';

const body =
  'M30 38h14l4-7a6 6 0 0 1 5-3h18a6 6 0 0 1 5 3l4 7h14a10 10 0 0 1 10 10v38a10 10 0 0 1-10 10H30a10 10 0 0 1-10-10V48a10 10 0 0 1 10-10Z';

export const Camera = illustration(
  'camera',
  <>
    <path {...cast} d={body} />
    <path {...main} d={body} />
    <path {...light} d="M20 58h84v14H20Z" />
    <path {...line(light)} d="M30 48h8" />
    <circle {...white} cx="62" cy="66" r="22" />
    <circle {...dark} cx="62" cy="66" r="16" />
    <path {...line(light)} d="M53 66a9 9 0 0 1 9-9" />
  </>,
);

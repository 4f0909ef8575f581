/*
 * Draws a map pin in a box of 40, using picture directly and so without the disc.
 */
import { dark, light, picture } from './illustration';

export const SmallLocation = picture(
  'location',
  40,
  <>
    <ellipse {...light} cx="20" cy="34" rx="11" ry="4" />
    <path {...dark} d="M20 35C11 26 8 20 8 14a12 12 0 0 1 24 0c0 6-3 12-12 21Z" />
    <circle {...light} cx="20" cy="14" r="5" />
  </>,
);

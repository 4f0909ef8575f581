/*
 * Draws a magnifying glass. Handle and neck lie on the diagonal through the lens's centre, and the
 * rim is 8 units wide.
 */
import { cast, dark, illustration, light, line, main, white } from './illustration';

export const MagnifyingGlass = illustration(
  'magnifying-glass',
  <>
    <circle {...cast} cx="54" cy="54" r="32" />
    <path {...line(dark, 12)} d="m82 82 14 14" />
    <path {...line(main, 6)} d="m76 76 4 4" />
    <circle {...main} cx="54" cy="54" r="32" />
    <circle {...white} cx="54" cy="54" r="24" />
    <path {...line(light)} d="M38 54a16 16 0 0 1 16-16" />
  </>,
);

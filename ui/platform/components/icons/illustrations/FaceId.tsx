/*
 * Draws a face within the corners of a scanning frame. Frame and face share the centre (64, 64),
 * so move them together.
 */
import { cast, dark, illustration, light, line, main } from './illustration';

export const FaceId = illustration(
  'face-id',
  <>
    <path
      {...line(main, 6)}
      d="M26 44V34a8 8 0 0 1 8-8h10M84 26h10a8 8 0 0 1 8 8v10M102 84v10a8 8 0 0 1-8 8H84M44 102H34a8 8 0 0 1-8-8V84"
    />
    <circle {...cast} cx="64" cy="64" r="26" />
    <circle {...light} cx="64" cy="64" r="26" />
    <path {...line(dark)} d="M55 58v3M73 58v3M54 73c5 5 15 5 20 0" />
  </>,
);

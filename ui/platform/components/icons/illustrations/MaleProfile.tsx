/*
 * Draws a man's portrait from back to front. The neck covers the middle of the white triangle,
 * which leaves a collar on both sides, and the hair overlaps the face.
 */
import { dark, half, illustration, light, main, white } from './illustration';

export const MaleProfile = illustration(
  'male-profile',
  <>
    <path {...main} d="M24 103c2-15 12-21 26-23h28c14 2 24 8 26 23a56 56 0 0 1-80 0Z" />
    <path {...white} d="M50 80h28l-14 16Z" />
    <path {...half} d="M54 66h20v14a10 10 0 0 1-20 0Z" />
    <rect {...light} x="46" y="32" width="36" height="42" rx="18" />
    <path
      {...dark}
      d="M44 54c-4-20 6-32 22-32 14 0 22 12 18 32-2-6-4-9-7-11-9 2-18 1-25-2-4 3-6 7-8 13Z"
    />
  </>,
);

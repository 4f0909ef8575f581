/*
 * Draws a woman's portrait from back to front: hair, shoulders, neck, face and fringe. The
 * shoulders end in an arc of radius 56 around about (64, 64).
 */
import { dark, half, illustration, light, main } from './illustration';

export const FemaleProfile = illustration(
  'female-profile',
  <>
    <path
      {...dark}
      d="M64 20c18 0 26 13 26 28v32a8 8 0 0 1-8 8H46a8 8 0 0 1-8-8V48c0-15 8-28 26-28Z"
    />
    <path {...main} d="M24 103c2-15 12-21 26-23h28c14 2 24 8 26 23a56 56 0 0 1-80 0Z" />
    <path {...half} d="M54 66h20v14a10 10 0 0 1-20 0Z" />
    <rect {...light} x="46" y="30" width="36" height="44" rx="18" />
    <path {...dark} d="M44 50c0-14 8-22 20-22s20 8 20 22c-12 0-20-4-25-11-3 6-8 10-15 11Z" />
  </>,
);

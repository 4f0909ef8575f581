/*
 * Draws a phone with a speech bubble over its right edge. The bubble's path is drawn twice: the
 * white one below is larger by 4 and leaves a rim around the upper one.
 */
import { cast, dark, illustration, light, line, main, pale, soft, white } from './illustration';

const bubble =
  'M66 50h28a10 10 0 0 1 10 10v16a10 10 0 0 1-10 10H73l-11 9c-1 1-3 0-3-2v-8a10 10 0 0 1-3-7V60a10 10 0 0 1 10-10Z';

export const PhoneText = illustration(
  'phone-text',
  <>
    <rect {...cast} x="30" y="18" width="50" height="86" rx="10" />
    <rect {...main} x="30" y="18" width="50" height="86" rx="10" />
    <rect {...white} x="36" y="27" width="38" height="64" rx="4" />
    <path {...line(pale)} d="M44 38h14" />
    <path {...soft(white, 4)} d={bubble} />
    <path {...light} d={bubble} />
    <path {...line(dark)} d="M68 62h24M68 73h14" />
  </>,
);

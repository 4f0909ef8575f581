/*
 * Draws a certificate with a seal. The seal covers the top of the ribbon, and its white circle, 4
 * units wider than the coloured one, sets it off from the lines.
 */
import { cast, dark, illustration, light, line, main, pale, soft, white } from './illustration';

export const Certificate = illustration(
  'certificate',
  <>
    <rect {...cast} x="20" y="30" width="84" height="60" rx="8" />
    <rect {...white} x="20" y="30" width="84" height="60" rx="8" />
    <path {...line(main)} d="M44 44h36" />
    <path {...line(light)} d="M32 58h60" />
    <path {...line(pale)} d="M32 70h24M32 78h14" />
    <path {...soft(dark, 2)} d="M76 82v26l9-6 9 6V82Z" />
    <circle {...white} cx="85" cy="80" r="18" />
    <circle {...main} cx="85" cy="80" r="14" />
    <path {...line(white)} d="m79 80 4 4 8-8" />
  </>,
);

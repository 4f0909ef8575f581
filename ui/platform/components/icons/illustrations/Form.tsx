/*
 * Draws a form with a pencil. The tip and the shaft share the edge from (71, 81) to (79, 89), so
 * neither can move alone.
 */
import { cast, dark, illustration, light, line, main, pale, soft, white } from './illustration';

export const Form = illustration(
  'form',
  <>
    <rect {...cast} x="30" y="24" width="60" height="76" rx="8" />
    <rect {...white} x="30" y="24" width="60" height="76" rx="8" />
    <path {...line(light)} d="M40 36h14M40 60h20" />
    <path {...line(pale, 8)} d="M42 47h36M42 71h36" />
    <path {...line(main, 8)} d="M42 88h10" />
    <path {...soft(dark, 2)} d="m68 92 3-11 8 8Z" />
    <path {...soft(main, 2)} d="m71 81 25-25 8 8-25 25Z" />
  </>,
);

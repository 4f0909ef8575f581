/*
 * Draws two notes. The rear one turns about its own centre, (69, 55), and the fold of the front
 * one fills the corner beside its slanted edge.
 */
import { cast, dark, half, illustration, light, line, main } from './illustration';

const note = 'M32 38h52a6 6 0 0 1 6 6v38l-18 18H32a6 6 0 0 1-6-6V44a6 6 0 0 1 6-6Z';

export const Notes = illustration(
  'notes',
  <>
    <rect {...main} x="38" y="24" width="62" height="62" rx="6" transform="rotate(8 69 55)" />
    <path {...cast} d={note} />
    <path {...light} d={note} />
    <path {...half} d="M90 82H78a6 6 0 0 0-6 6v12Z" />
    <path {...line(dark)} d="M38 52h38M38 64h38M38 76h20" />
  </>,
);

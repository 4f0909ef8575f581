/*
 * Draws a wearable sensor with a pulse line. The strap and the side button come before the case,
 * which covers their inner ends, 8 and 6 units deep.
 */
import { cast, dark, illustration, light, line, main, white } from './illustration';

export const BodySensor = illustration(
  'bodysensor',
  <>
    <rect {...cast} x="32" y="32" width="60" height="60" rx="16" />
    <path
      {...light}
      d="M44 20a6 6 0 0 1 6-6h24a6 6 0 0 1 6 6l4 20H40ZM44 104a6 6 0 0 0 6 6h24a6 6 0 0 0 6-6l4-20H40Z"
    />
    <rect {...dark} x="86" y="54" width="10" height="16" rx="4" />
    <rect {...main} x="32" y="32" width="60" height="60" rx="16" />
    <rect {...white} x="39" y="39" width="46" height="46" rx="10" />
    <path {...line(main)} d="M44 63h8l5-11 9 21 5-10h9" />
  </>,
);

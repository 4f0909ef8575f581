/*
 * Draws two banknotes and a coin. The `cast` shape follows the rear note, so it falls on that note
 * but stays under the front one, whose position it shares.
 */
import { cast, illustration, light, line, main, white } from './illustration';

export const Money = illustration(
  'money',
  <>
    <rect {...light} x="28" y="30" width="78" height="46" rx="7" />
    <rect {...cast} x="18" y="42" width="78" height="46" rx="7" />
    <rect {...main} x="18" y="42" width="78" height="46" rx="7" />
    <circle {...white} cx="57" cy="65" r="11" />
    <path {...line(light)} d="M30 65h2M82 65h2" />
    <circle {...white} cx="92" cy="88" r="18" />
    <circle {...light} cx="92" cy="88" r="14" />
    <circle {...line(main)} cx="92" cy="88" r="7" />
  </>,
);

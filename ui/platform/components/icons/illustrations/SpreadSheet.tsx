/*
 * Draws a table and exports its shapes as an element that other illustrations can place below
 * their own. Nothing clips the header and the first column, so their paths repeat the sheet's
 * corner radius of 8.
 */
import { cast, half, illustration, light, main, pale, white } from './illustration';

/** Shared by all illustrations that show something on a sheet. */
export const sheet = (
  <>
    <rect {...cast} x="24" y="28" width="76" height="68" rx="8" />
    <rect {...white} x="24" y="28" width="76" height="68" rx="8" />
    <path {...pale} d="M24 44h20v52H32a8 8 0 0 1-8-8Z" />
    <path {...light} d="M24 60h76v3H24ZM24 78h76v3H24ZM43 46h3v50h-3ZM71 46h3v50h-3Z" />
    <path {...main} d="M24 46V36a8 8 0 0 1 8-8h60a8 8 0 0 1 8 8v10Z" />
    <rect {...half} x="43" y="60" width="31" height="21" rx="3" />
  </>
);

export const SpreadSheet = illustration('spread-sheet', sheet);

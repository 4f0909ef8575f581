/*
 * Lays a clock over the shared sheet. The white disc of radius 25 leaves a rim of 4 around it.
 */
import { dark, illustration, line, main, white } from './illustration';
import { sheet } from './SpreadSheet';

export const SpreadSheetClock = illustration(
  'spread-sheet-clock',
  <>
    {sheet}
    <circle {...white} cx="90" cy="88" r="25" />
    <circle {...main} cx="90" cy="88" r="21" />
    <circle {...white} cx="90" cy="88" r="15" />
    <path {...line(dark)} d="M90 80v8l5 4" />
  </>,
);

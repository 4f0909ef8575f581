/*
 * Checks which totals `tellTotalsApart` relabels. Its rows differ in name, label and
 * `hasBoldValues`, the flag that makes a total count as the report's.
 */
import { expect, test } from 'vitest';
import { tellTotalsApart } from './tellTotalsApart';

const page = (totalsName: string, label: string) => ({
  totalsName,
  label,
  hasBoldValues: false,
  data: {},
});
const report = (totalsName: string, label: string) => ({
  ...page(totalsName, label),
  hasBoldValues: true,
});

test('totals say whether they are of the page or the report, also if only one of them has a currency', () => {
  const main = [page('page_totals', 'Page total'), report('report_totals', 'Report total')];
  const tell = (totals: typeof main) => tellTotalsApart(totals).map(({ label }) => label);
  // Five rows have four distinct names, as `usd` occurs twice, so even the single `eur` gets a
  // prefix.
  expect(tell([...main, page('usd', 'USD'), report('eur', 'EUR'), report('usd', 'USD')])).toEqual([
    'Page total',
    'Report total',
    'Page total, USD',
    'Report total, EUR',
    'Report total, USD',
  ]);
  expect(tell([...main, report('avg', 'Average')])).toEqual([
    'Page total',
    'Report total',
    'Average',
  ]);
});

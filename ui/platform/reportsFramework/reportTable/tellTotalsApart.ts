import { localize } from '@tovu/i18n';
import type { ReportTotalsRow } from '../model/reportRecords';
import '../model/texts';

/** These totals have labels of their own, which say what they add up. */
const MAIN_TOTALS = ['page_totals', 'report_totals'];

/**
 * Adds to which of them a total belongs, if the page and the whole report have the same kinds of totals. That
 * includes kinds that only one of them has, such as a currency that isn't on the current page.
 */
export function tellTotalsApart(totals: readonly ReportTotalsRow[]) {
  const kinds = new Set(totals.map(({ totalsName }) => totalsName));
  if (kinds.size === totals.length) return totals;
  return totals.map((row) => {
    const { totalsName, hasBoldValues, label } = row;
    if (MAIN_TOTALS.includes(totalsName)) return row;
    const whole = localize(hasBoldValues ? 'reports.reportTotal' : 'reports.pageTotal');
    return {
      ...row,
      totalsName: `${totalsName} ${hasBoldValues}`,
      label: [whole, label].filter(Boolean).join(', '),
    };
  });
}

import { localize } from '@tovu/i18n';
import type { ReportTotalsRow } from '../model/reportRecords';
import '../model/texts';

/** If the page and the whole report have totals of the same name, adds to which of them each belongs. */
export const tellTotalsApart = (totals: readonly ReportTotalsRow[]) =>
  totals.map((row) => {
    const { totalsName, hasBoldValues, label } = row;
    if (totals.filter((other) => other.totalsName === totalsName).length < 2) return row;
    const whole = localize(hasBoldValues ? 'reports.reportTotal' : 'reports.pageTotal');
    return {
      ...row,
      totalsName: `${totalsName} ${hasBoldValues}`,
      label: [whole, label].filter(Boolean).join(', '),
    };
  });

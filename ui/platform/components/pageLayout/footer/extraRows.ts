import { ObservableValue } from '../../../core/collections/ObservableValue';
import { PAGE_LAYOUT_CONSTANTS } from '../../tabs/pageLayoutConstants';

const { EXTRA_ROW_IDS, FIXED_EXTRA_ROW_IDS } = PAGE_LAYOUT_CONSTANTS;

/** The footer's extra rows that are mounted for phones: one at the page's end, one always visible. */
export const mobileExtraRows = new ObservableValue<readonly HTMLElement[]>([]);

/** The ref callback of an additional row in the page's footer. Updates `mobileExtraRows`. */
export function noteExtraRow(row: HTMLElement | null) {
  const find = (id: string) => document.getElementById(id) ?? [];
  const update = () =>
    mobileExtraRows.next([FIXED_EXTRA_ROW_IDS.MOBILE, EXTRA_ROW_IDS.MOBILE].flatMap(find));
  update();
  return () => {
    mobileExtraRows.next(mobileExtraRows.value.filter((other) => other !== row));
  };
}

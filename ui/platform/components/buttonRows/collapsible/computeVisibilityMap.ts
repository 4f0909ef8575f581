import type { ItemWeight } from './collapsibleConstants';
import { compareButtonWeights } from './compareButtonWeights';

interface RowItem {
  key: string;
  groupKey?: string;
  weight?: ItemWeight;
}

interface RowMeasures {
  /** The width that is available for the row of buttons, in px. */
  width: number;
  widths: ReadonlyMap<string, number>;
  popoverWidth: number;
  separatorWidth: number;
}

interface RowOptions {
  isMobile?: boolean;
  /**
   * Whether buttons that don't fit into the row move to its popover from the right, those with the highest
   * weights first. By default, they move from the left, the lowest weights first.
   */
  isHideFromRight?: boolean;
  /** Whether some of the row's items are always in the popover, so that its button always needs room. */
  hasCollapsedChildren?: boolean;
}

/** For the key of each item in a button row, whether the item moves to the row's popover. */
type VisibilityMap = ReadonlyMap<string, boolean>;

/** Keeps as many items in the button row as fit, the most significant ones first. */
export function computeVisibilityMap(
  items: readonly RowItem[],
  measures: RowMeasures,
  { isMobile, isHideFromRight, hasCollapsedChildren }: RowOptions = {},
): { visibilityMap: VisibilityMap; isAllVisible: boolean; fullWidth: number } {
  const { width, widths, popoverWidth } = measures;
  // Leaves out items without a measured width: they take no room, and are never collapsed.
  const measured = items.filter(({ key }) => widths.has(key));
  const ranked = [...measured].sort((a, b) => compareButtonWeights(a.weight, b.weight, isMobile));
  if (!isHideFromRight) ranked.reverse();

  const fullWidth = getRowWidth(measured, measures) + (hasCollapsedChildren ? popoverWidth : 0);
  const isAllVisible = fullWidth < width;
  const kept = new Set(isAllVisible ? ranked : chooseWhatFits(ranked, measured, measures));
  return {
    visibilityMap: new Map(measured.map((item) => [item.key, !kept.has(item)])),
    isAllVisible,
    fullWidth,
  };
}

/** Once an item doesn't fit, all less significant ones move to the popover, even smaller ones. */
function chooseWhatFits(
  ranked: readonly RowItem[],
  row: readonly RowItem[],
  measures: RowMeasures,
) {
  const room = measures.width - measures.popoverWidth;
  const overflow = ranked.findIndex((_, index) => {
    const kept = ranked.slice(0, index + 1);
    return (
      getRowWidth(
        row.filter((item) => kept.includes(item)),
        measures,
      ) >= room
    );
  });
  return overflow < 0 ? ranked : ranked.slice(0, overflow);
}

function getRowWidth(row: readonly RowItem[], { widths, separatorWidth }: RowMeasures) {
  return row.reduce((total, { key, groupKey }, index) => {
    const isNewGroup = index > 0 && row[index - 1]?.groupKey !== groupKey;
    return total + Math.ceil(widths.get(key) ?? 0) + (isNewGroup ? separatorWidth : 0);
  }, 0);
}

import type { CategoryId } from './parseCategories';

/** Outer widths in px. */
export interface TabsMeasures {
  categoryButtonsWidth: ReadonlyMap<CategoryId, number>;
  /** The popover's button with its general label. */
  overflowButtonWidth: number;
  /** What stands in that button beside the title of a tab, when it shows one. */
  overflowButtonExtraWidth: number;
  /** The buttons at the end of the strip; 0 when there are none. */
  iconButtonsWidth: number;
  /** What they are narrower without the label of the edit button. */
  editLabelWidth: number;
}

export interface TabsLayout {
  isShowEditButtonLabel: boolean;
  visibleCategoryIds: readonly CategoryId[];
  overflowCategoryIds: readonly CategoryId[];
}

/** First the edit button gives up its label, then tabs leave from the end, one by one. */
export function calculateTabsLayout(
  ids: readonly CategoryId[],
  selectedId: CategoryId | undefined,
  measures: TabsMeasures,
  containerWidth: number,
): TabsLayout {
  const { iconButtonsWidth, editLabelWidth } = measures;
  const room = containerWidth - iconButtonsWidth;
  const fits = (hiddenCount: number, width: number) =>
    getRequiredWidth(ids, hiddenCount, selectedId, measures) < width;

  if (fits(0, room)) return layOut(ids, 0, true);
  const hiddenCounts = [...ids.keys(), ids.length];
  const hiddenCount = hiddenCounts.find((count) => fits(count, room + editLabelWidth));
  // In a strip that is narrower than its own buttons, the tabs can be reached at least.
  return layOut(ids, hiddenCount ?? ids.length, false);
}

function layOut(
  ids: readonly CategoryId[],
  hiddenCount: number,
  isShowEditButtonLabel: boolean,
): TabsLayout {
  const visibleCount = ids.length - hiddenCount;
  return {
    isShowEditButtonLabel,
    visibleCategoryIds: ids.slice(0, visibleCount),
    overflowCategoryIds: ids.slice(visibleCount),
  };
}

function getRequiredWidth(
  ids: readonly CategoryId[],
  hiddenCount: number,
  selectedId: CategoryId | undefined,
  measures: TabsMeasures,
) {
  const getWidth = (id: CategoryId) => measures.categoryButtonsWidth.get(id) ?? 0;
  const visibleCount = ids.length - hiddenCount;
  const visibleWidth = ids
    .slice(0, visibleCount)
    .reduce<number>((sum, id) => sum + getWidth(id), 0);
  if (hiddenCount === 0) return visibleWidth;
  const selected = ids.slice(visibleCount).find((id) => id === selectedId);
  return (
    visibleWidth +
    (selected === undefined
      ? measures.overflowButtonWidth
      : getWidth(selected) + measures.overflowButtonExtraWidth)
  );
}

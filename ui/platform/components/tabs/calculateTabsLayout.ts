import type { CategoryId } from './parseCategories';

/** The widths of the parts of a row of tabs in px, margins included. */
export interface TabsMeasures {
  categoryButtonsWidth: ReadonlyMap<CategoryId, number>;
  /** The width of the button that lists hidden tabs, while the button shows its general label. */
  overflowButtonWidth: number;
  /** How much wider the button that lists hidden tabs is than a tab with the same title. */
  overflowButtonExtraWidth: number;
  /** The width of the buttons at the end of the row of tabs; 0 if there are none. */
  iconButtonsWidth: number;
  /** How much narrower the buttons at the end are without the label of the edit button. */
  editLabelWidth: number;
}

export interface TabsLayout {
  isShowEditButtonLabel: boolean;
  visibleCategoryIds: readonly CategoryId[];
  overflowCategoryIds: readonly CategoryId[];
}

/** To save room, the edit button loses its label first. Then the last tabs move to a popover. */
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
  // If the row is narrower than its buttons, a popover lists all tabs, so that users can reach them.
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
